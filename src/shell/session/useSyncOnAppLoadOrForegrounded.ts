import { useEffect, useState } from 'react';

import { splashScreen } from '@/platform/splashScreen';
import { restoreSession } from '@/store/session/sessionLifecycle';

import { useForegroundRefresh } from './useForegroundRefresh';
import { useRetryFailedLists } from './useRetryFailedLists';
import { useUnclearChanges } from './useUnclearChanges';

/** A hanging service must not block the app: the session is then restored while the portal shows. */
const MAX_WAIT_MS = 10_000;

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Restores the session at start, and refreshes the member's data whenever it may be stale. */
export function useSyncOnAppLoadOrForegrounded() {
  const [appIsReady, setAppIsReady] = useState(false);
  useForegroundRefresh();
  useRetryFailedLists();
  useUnclearChanges();

  useEffect(() => {
    void Promise.race([restoreSession(), wait(MAX_WAIT_MS)]).then(() => setAppIsReady(true));
  }, []);

  // After the routes have rendered.
  useEffect(() => {
    if (appIsReady) splashScreen.hide();
  }, [appIsReady]);

  return { appIsReady };
}
