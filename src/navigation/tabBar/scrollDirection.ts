const LEAST_MOVEMENT = 0.5;
const DISTANCE_TO_TOGGLE = 20;
const TOP = 10;

export type ScrollMemory = {
  offset: number;
  isDownward: boolean;
  /** Way covered in the current direction since the last change of direction or of the bar. */
  distance: number;
  showsBar: boolean;
};

export const initialScroll: ScrollMemory = { offset: 0, isDownward: false, distance: 0, showsBar: true };

/** Scrolling steadily down hides the bar; scrolling steadily up, or reaching the top, brings it back. */
export function followScroll(last: ScrollMemory, contentOffset: number): ScrollMemory {
  const offset = Math.max(contentOffset, 0);
  const delta = offset - last.offset;
  if (Math.abs(delta) < LEAST_MOVEMENT) return { ...last, offset };

  const isDownward = delta > 0;
  let distance = isDownward === last.isDownward ? last.distance + Math.abs(delta) : 0;
  let { showsBar } = last;
  if (distance > DISTANCE_TO_TOGGLE) {
    showsBar = !isDownward;
    distance = 0;
  }
  return { offset, isDownward, distance, showsBar: showsBar || offset < TOP };
}
