import type { FittedLine } from './types';

/** A text that is too long at `minimumFontScale` of its size is cut. */
export const createFittedLine = (minimumFontScale?: number): FittedLine => ({
  adjustsFontSizeToFit: true,
  minimumFontScale,
  numberOfLines: 1,
});

export const fittedLine = createFittedLine();
