import type { HoldBackDoubleClicks } from './types';

/** On phones the next screen moves in first. */
export const holdBackDoubleClicks: HoldBackDoubleClicks = () => {};
