import type { RectangularGuide } from './getRectangularGuide';

type Size = { width: number; height: number };

/** Covers the window except for the guide: outlines in opposite directions leave a hole. */
export function getMaskPath(window: Size, { x, y, width, height, radius: r }: RectangularGuide) {
  'worklet';
  return [
    `M0 0V${window.height}H${window.width}V0Z`,
    `M${x + r} ${y}h${width}c0 0 ${r} 0 ${r} ${r}v${height}c0 0 0 ${r} ${-r} ${r}`,
    `h${-width}c0 0 ${-r} 0 ${-r} ${-r}v${-height}c0 0 0 ${-r} ${r} ${-r}Z`,
  ].join('');
}

/** Size of the box around a corner mark, whose arms end before its far edges. */
const BOX = 44;
const RADIUS = 16;
const ARM = 24;

/** Draws from the end of one arm to that of the other. `right` and `down` point to the inside of the guide. */
function getCornerMark(x: number, y: number, right: 1 | -1, down: 1 | -1) {
  const start = `M${x + 2 * right} ${y + (BOX - 2) * down}`;
  const corner = `a${RADIUS} ${RADIUS} 0 0 ${right === down ? 1 : 0} ${RADIUS * right} ${-RADIUS * down}`;
  return `${start}v${-ARM * down}${corner}h${ARM * right}`;
}

export function getCornerMarks({ x, y, width, height }: Omit<RectangularGuide, 'radius'>) {
  const left = x - 6;
  const top = y - 5;
  const right = x + width - 15 + BOX;
  const bottom = y + height - 15 + BOX;
  return [
    getCornerMark(left, top, 1, 1),
    getCornerMark(right, top, -1, 1),
    getCornerMark(right, bottom, -1, -1),
    getCornerMark(left, bottom, 1, -1),
  ].join('');
}
