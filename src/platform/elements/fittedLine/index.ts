import type { FittedLine } from './types';

/** Text that doesn't fit at `minimumFontScale` is truncated. */
export const createFittedLine = (minimumFontScale?: number): FittedLine => ({
  adjustsFontSizeToFit: true,
  minimumFontScale,
  numberOfLines: 1,
});

export const fittedLine = createFittedLine();
