/**
 * A browser scrolls to whatever gets the focus, even within a frame that hides its overflow, and leaves the content out of
 * place. One that clips it can't be scrolled. Safari before 16 knows only the former.
 */
export const CLIPPED = (CSS.supports('overflow', 'clip') ? 'clip' : 'hidden') as 'hidden';
