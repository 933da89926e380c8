const LEAST_STEP = 5;

/** Whether the content has moved down since the last offset. Small moves tell nothing; a pull past the top counts as the top. */
export function getScrollDirection(lastOffset: number, offset: number): 'down' | 'up' | undefined {
  if (Math.abs(offset - lastOffset) <= LEAST_STEP) return undefined;
  return Math.max(offset, 0) > Math.max(lastOffset, 0) ? 'down' : 'up';
}

/** Moves the bar, and what stands on it. */
export const BAR_SPRING = { damping: 15, stiffness: 150, mass: 0.5 };
