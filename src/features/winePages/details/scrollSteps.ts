const MIN_STEP = 5;

/** Direction of a scroll; `undefined` for small moves. An overscroll past the top counts as the top. */
export function getScrollDirection(lastOffset: number, offset: number): 'down' | 'up' | undefined {
  if (Math.abs(offset - lastOffset) <= MIN_STEP) return undefined;
  return Math.max(offset, 0) > Math.max(lastOffset, 0) ? 'down' : 'up';
}

/** For the bottom bar and the floating button above it. */
export const BAR_SPRING = { damping: 15, stiffness: 150, mass: 0.5 };
