import type { FollowMovedPresses } from './types';

/** Phones do so by themselves. */
export const followMovedPresses: FollowMovedPresses = () => {};
