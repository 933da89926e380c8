import { useEffect, useState } from 'react';

import { splashScreen } from '@/platform/splashScreen';
import { restoreSession } from '@/store/session/sessionLifecycle';

import { useForegroundRefresh } from './useForegroundRefresh';
import { useRetryFailedLists } from './useRetryFailedLists';
import { useUnclearChanges } from './useUnclearChanges';

/** A service that hangs must not keep the member from the app; the session settles behind the portal then. */
const LONGEST_WAIT_MS = 10_000;

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Settles the session as the app starts, and brings the member's data up to date whenever they may be behind. */
export function useSyncOnAppLoadOrForegrounded() {
  const [appIsReady, setAppIsReady] = useState(false);
  useForegroundRefresh();
  useRetryFailedLists();
  useUnclearChanges();

  useEffect(() => {
    void Promise.race([restoreSession(), wait(LONGEST_WAIT_MS)]).then(() => setAppIsReady(true));
  }, []);

  // Once the routes are drawn.
  useEffect(() => {
    if (appIsReady) splashScreen.hide();
  }, [appIsReady]);

  return { appIsReady };
}
