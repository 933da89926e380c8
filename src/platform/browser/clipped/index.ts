/** The `overflow` of a view that clips its content and contains controls. */
export const CLIPPED = 'hidden';
