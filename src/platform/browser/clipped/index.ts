/** The `overflow` of what cuts off its content and holds controls. */
export const CLIPPED = 'hidden';
