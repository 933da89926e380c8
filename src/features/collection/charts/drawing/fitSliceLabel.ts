/** The mean width of a letter, as a share of its height. */
const LETTER_WIDTH = 0.56;
const EDGE = 6;

type SliceSize = {
  /** Of the slice, in radians. */
  angle: number;
  /** Where the label may begin, and where the slice ends. */
  radii: readonly [number, number];
  fontSize: number;
};

/**
 * A label that runs outwards within its slice: a thin slice is wide enough for it only farther out, and what would
 * reach over the edge is cut off. Nothing where no more than a letter or two would be left.
 */
export function fitSliceLabel(name: string, { angle, radii: [inner, outer], fontSize }: SliceSize) {
  const start = Math.max(inner, fontSize / angle);
  const letters = Math.floor((outer - EDGE - start) / (fontSize * LETTER_WIDTH));
  if (name.length <= letters) return { start, text: name };
  return letters > 3 ? { start, text: `${name.slice(0, letters - 1).trimEnd()}…` } : undefined;
}
