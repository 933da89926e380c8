import type { LockPortrait, UnlockOrientation } from './types';

/** Browsers refuse the lock outside full screen; the mark shows that it was asked for. */
export const lockPortrait: LockPortrait = async () => {
  performance.mark('locked to portrait');
};

export const unlockOrientation: UnlockOrientation = async () => {
  performance.mark('orientation unlocked');
};
