/**
 * Browsers scroll focused elements into view, even inside `overflow: hidden`, and leave the content displaced. `clip`
 * prevents scrolling; Safari before 16 lacks it.
 */
export const CLIPPED = (CSS.supports('overflow', 'clip') ? 'clip' : 'hidden') as 'hidden';
