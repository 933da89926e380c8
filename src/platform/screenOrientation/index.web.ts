import type { LockPortrait, UnlockOrientation } from './types';

/** Browsers refuse the lock outside full screen; the mark records the call. */
export const lockPortrait: LockPortrait = async () => {
  performance.mark('locked to portrait');
};

export const unlockOrientation: UnlockOrientation = async () => {
  performance.mark('orientation unlocked');
};
