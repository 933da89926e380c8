import { isAnyOf } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent } from 'react';

import { listeners } from '@/store/store';

import { logoutThunk } from './sessionThunks';

const hasSignedOut = isAnyOf(logoutThunk.fulfilled, logoutThunk.rejected);

/** Runs when a session ends for any reason, to reset state outside the store and the member's screens. */
export function useOnSignOut(run: () => void) {
  const forget = useEffectEvent(run);
  useEffect(() => listeners.startListening({ matcher: hasSignedOut, effect: () => forget() }), []);
}
