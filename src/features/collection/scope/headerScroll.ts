import {
  followDirection,
  followProgrammaticScroll,
  initialDirection,
  type ScrollDirection,
} from '@/navigation/tabBar/scrollDirection';

const MIN_MOVEMENT = 2;
const MIN_DISTANCE = 10;
const END_OF_CONTENT = 20;
/** The header moves a little slower than the list. */
const SHARE = 0.8;

type HeaderScroll = ScrollDirection & {
  /** The height of the header that has slid out of view. */
  hidden: number;
};

export const initialHeaderScroll: HeaderScroll = { ...initialDirection, hidden: 0 };

type Scrolled = { contentOffset: number; viewportHeight: number; contentHeight: number; headerHeight: number };

/** The whole header shows at the top of the list, however slowly the member scrolled there. */
const showAtTop = (scroll: HeaderScroll, contentOffset: number): HeaderScroll => ({
  ...scroll,
  hidden: Math.min(scroll.hidden, Math.max(contentOffset, 0)),
});

function follow(
  last: HeaderScroll,
  { contentOffset, viewportHeight, contentHeight, headerHeight }: Scrolled,
): HeaderScroll {
  // A short list couldn't be scrolled to bring the header back.
  if (contentHeight <= viewportHeight) return initialHeaderScroll;
  // Ignores the bounce at the end of the list.
  if (contentOffset + viewportHeight >= contentHeight - END_OF_CONTENT) return last;

  const next = { ...followDirection(last, contentOffset, MIN_MOVEMENT), hidden: last.hidden };
  const hasTurned = next.isDownward !== last.isDownward;
  if (!next.movement || (!hasTurned && next.distance < MIN_DISTANCE)) return next;
  return { ...next, hidden: Math.min(Math.max(last.hidden + SHARE * next.movement, 0), headerHeight) };
}

/** Scrolling down slides the header away, scrolling up brings it back. */
export const followHeaderScroll = (last: HeaderScroll, scrolled: Scrolled): HeaderScroll =>
  showAtTop(follow(last, scrolled), scrolled.contentOffset);

/** A programmatic scroll leaves the header as it is, except at the top. */
export const followHeaderJump = (last: HeaderScroll, contentOffset: number): HeaderScroll =>
  showAtTop(followProgrammaticScroll(last, contentOffset), contentOffset);
