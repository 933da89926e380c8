/** Minimum touch target, in points. */
export const SMALLEST_TARGET = 44;

/** The `hitSlop` that something of this size needs on each side. */
export const getHitSlop = (size: number) => Math.max(0, (SMALLEST_TARGET - size) / 2);
