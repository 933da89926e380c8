/** Minimum touch target, in points. */
export const MIN_TOUCH_TARGET = 44;

/** The `hitSlop` that something of this size needs on each side. */
export const getHitSlop = (size: number) => Math.max(0, (MIN_TOUCH_TARGET - size) / 2);
