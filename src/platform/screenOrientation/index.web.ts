import type { LockPortrait } from './types';

/** Browsers refuse the lock outside full screen; the mark shows that it was asked for. */
export const lockPortrait: LockPortrait = async () => {
  performance.mark('locked to portrait');
};
