import { followDirection, initialDirection, type ScrollDirection } from './scrollDirection';

const MIN_MOVEMENT = 0.5;
const DISTANCE_TO_TOGGLE = 20;
const TOP = 10;

type BarScroll = ScrollDirection & { showsBar: boolean };

export const initialBarScroll: BarScroll = { ...initialDirection, showsBar: true };

/** Scrolling steadily down hides the bar. Scrolling steadily up, or reaching the top, shows it again. */
export function followBarScroll({ showsBar, ...last }: BarScroll, contentOffset: number): BarScroll {
  const next = followDirection(last, contentOffset, MIN_MOVEMENT);
  if (!next.movement) return { ...next, showsBar };
  const isAtTop = next.offset < TOP;
  if (next.distance <= DISTANCE_TO_TOGGLE) return { ...next, showsBar: showsBar || isAtTop };
  return { ...next, distance: 0, showsBar: !next.isDownward || isAtTop };
}
