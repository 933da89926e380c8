import type { SpinnerSizes } from './types';

/** iPhones have two spinners, and show the small one for any number. */
export const SPINNER_SIZES: SpinnerSizes = { small: 24, large: 'large' };
