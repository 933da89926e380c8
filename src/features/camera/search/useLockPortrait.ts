import { useEffect } from 'react';

import { getIsTabletDevice } from '@/platform/deviceType';
import { lockPortrait, unlockOrientation } from '@/platform/screenOrientation';

const report = (error: unknown) => console.error('Error locking screen orientation', error);

/** Locks tablets in portrait while the screen is open. Phones are always locked. */
export function useLockPortrait() {
  useEffect(() => {
    if (!getIsTabletDevice()) return;
    lockPortrait().catch(report);
    return () => void unlockOrientation().catch(report);
  }, []);
}
