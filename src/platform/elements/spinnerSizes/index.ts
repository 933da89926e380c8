import type { SpinnerSizes } from './types';

export const SPINNER_SIZES: SpinnerSizes = { small: 24, large: 48 };
