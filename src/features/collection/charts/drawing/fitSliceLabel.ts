/** The mean width of a letter, as a share of the font size. */
const LETTER_WIDTH = 0.56;
/** The height of capitals, as a share of the font size. */
const LETTER_HEIGHT = 0.75;
const EDGE = 6;

type SliceSize = {
  /** Of the slice, in radians. */
  angle: number;
  /** Width of the gaps between slices, which are parallel. */
  gap: number;
  /** Smallest radius at which the label may start, and outer radius of the slice. */
  radii: readonly [number, number];
  fontSize: number;
};

/**
 * Fits a radial label into its slice of a pie chart. A thin slice is wide enough only farther out, so the label starts
 * there. Truncates a long name, and returns `undefined` if no more than two letters would remain.
 */
export function fitSliceLabel(name: string, { angle, gap, radii: [inner, outer], fontSize }: SliceSize) {
  const start = Math.max(inner, (gap + fontSize * LETTER_HEIGHT) / angle);
  const letters = Math.floor((outer - EDGE - start) / (fontSize * LETTER_WIDTH));
  if (name.length <= letters) return { start, text: name };
  return letters > 3 ? { start, text: `${name.slice(0, letters - 1).trimEnd()}…` } : undefined;
}
