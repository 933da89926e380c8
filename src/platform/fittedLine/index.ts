import type { FittedLine } from './types';

export const fittedLine: FittedLine = { adjustsFontSizeToFit: true, numberOfLines: 1 };
