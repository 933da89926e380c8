export type ScrollDirection = {
  offset: number;
  isDownward: boolean;
  /** Distance scrolled in the current direction. */
  distance: number;
  /** The latest movement: positive when scrolling down, 0 if it is too small to count. */
  movement: number;
};

export const initialDirection: ScrollDirection = { offset: 0, isDownward: false, distance: 0, movement: 0 };

/** Tracks the scroll direction, for elements that hide and show on scroll. Overscroll at the top counts as the top. */
export function followDirection(last: ScrollDirection, contentOffset: number, minMovement: number): ScrollDirection {
  const offset = Math.max(contentOffset, 0);
  const movement = offset - last.offset;
  if (Math.abs(movement) < minMovement) {
    return { offset, isDownward: last.isDownward, distance: last.distance, movement: 0 };
  }
  const isDownward = movement > 0;
  const distance = isDownward === last.isDownward ? last.distance + Math.abs(movement) : 0;
  return { offset, isDownward, distance, movement };
}

/** For programmatic scrolls that keep the rows in place: the member hasn't scrolled. */
export const followProgrammaticScroll = <Scroll extends ScrollDirection>(
  last: Scroll,
  contentOffset: number,
): Scroll => ({
  ...last,
  offset: Math.max(contentOffset, 0),
  movement: 0,
});
