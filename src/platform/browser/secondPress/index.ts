import type { HoldBackSecondPresses } from './types';

/** On phones the next screen moves in first. */
export const holdBackSecondPresses: HoldBackSecondPresses = () => {};
