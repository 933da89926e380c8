/** What a finger needs, in points. */
export const SMALLEST_TARGET = 44;

/** How far the pressable area has to reach beyond something of this size, on each side. */
export const getHitSlop = (size: number) => Math.max(0, (SMALLEST_TARGET - size) / 2);
