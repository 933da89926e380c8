export type ScrollDirection = {
  offset: number;
  isDownward: boolean;
  /** Way covered in the current direction. */
  distance: number;
  /** The latest step, downwards above 0; 0 while it is too small to count. */
  movement: number;
};

export const initialDirection: ScrollDirection = { offset: 0, isDownward: false, distance: 0, movement: 0 };

/** Where a list moves to, for whatever hides and shows as the member scrolls. A pull past the top counts as the top. */
export function followDirection(last: ScrollDirection, contentOffset: number, leastMovement: number): ScrollDirection {
  const offset = Math.max(contentOffset, 0);
  const movement = offset - last.offset;
  if (Math.abs(movement) < leastMovement) {
    return { offset, isDownward: last.isDownward, distance: last.distance, movement: 0 };
  }
  const isDownward = movement > 0;
  const distance = isDownward === last.isDownward ? last.distance + Math.abs(movement) : 0;
  return { offset, isDownward, distance, movement };
}

/** The list has moved by itself, to keep its rows where they were: the member hasn't scrolled. */
export const followProgrammaticScroll = <Scroll extends ScrollDirection>(
  last: Scroll,
  contentOffset: number,
): Scroll => ({
  ...last,
  offset: Math.max(contentOffset, 0),
  movement: 0,
});
