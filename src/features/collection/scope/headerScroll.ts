const LEAST_MOVEMENT = 2;
const LEAST_DISTANCE = 10;
const END_OF_CONTENT = 20;
/** The header moves a little slower than the list. */
const SHARE = 0.8;

export type HeaderScroll = {
  offset: number;
  isDownward: boolean;
  /** Way covered in the current direction. */
  distance: number;
  /** How much of the header has slid out of sight. */
  hidden: number;
};

export const initialHeaderScroll: HeaderScroll = { offset: 0, isDownward: false, distance: 0, hidden: 0 };

type Scrolled = { contentOffset: number; viewportHeight: number; contentHeight: number; headerHeight: number };

/** Scrolling down slides the header away, scrolling up brings it back. */
export function followHeaderScroll(
  last: HeaderScroll,
  { contentOffset, viewportHeight, contentHeight, headerHeight }: Scrolled,
): HeaderScroll {
  // A short list couldn't be scrolled to bring the header back.
  if (contentHeight <= viewportHeight) return initialHeaderScroll;
  // The bounce at the end is no movement of the member's.
  if (contentOffset + viewportHeight >= contentHeight - END_OF_CONTENT) return last;

  const offset = Math.max(contentOffset, 0);
  const movement = offset - last.offset;
  if (Math.abs(movement) < LEAST_MOVEMENT) return { ...last, offset };

  const isDownward = movement > 0;
  const distance = isDownward === last.isDownward ? last.distance + Math.abs(movement) : 0;
  const next = { offset, isDownward, distance, hidden: last.hidden };
  if (isDownward === last.isDownward && distance < LEAST_DISTANCE) return next;
  return { ...next, hidden: Math.min(Math.max(last.hidden + SHARE * movement, 0), headerHeight) };
}
