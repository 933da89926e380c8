import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';

import type { LockPortrait, UnlockOrientation } from './types';

export const lockPortrait: LockPortrait = () => lockAsync(OrientationLock.PORTRAIT_UP);
export const unlockOrientation: UnlockOrientation = unlockAsync;
