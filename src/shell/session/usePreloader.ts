import { useEffect } from 'react';

import { watchConnection } from '@/platform/network';
import { crashReporter } from '@/platform/reports/crashReporter';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectProfileStatus, selectUserId } from '@/store/members/usersSlice';
import { setPreferences } from '@/store/preferences/setPreferences';
import { selectToken } from '@/store/session/authSlice';
import { isSessionValid } from '@/store/session/isSessionValid';
import { listeners, store, useAppSelector } from '@/store/store';
import { describeFailure } from '@/utils/describeFailure';

import { loadMemberLists } from './memberLists';
import { useConfigureAxios } from './useConfigureAxios';

let isDataOwed = true;

/** Whether the next profile that arrives will bring the member's lists. */
export const isPreloadOwed = () => isDataOwed;

async function preloadProfile() {
  const isFirst = selectProfileStatus(store.getState()) === 'idle';
  try {
    await store.dispatch(fetchMyProfileThunk()).unwrap();
  } catch (failure) {
    const description = JSON.stringify(describeFailure(failure));
    if (isFirst) crashReporter.report('Profile preload failed', description, { severity: 'warning' });
    else console.warn('Profile preload failed', description);
  }
}

/**
 * Loads the member's data once per session. It follows the first profile that arrives, whoever asked for it:
 * when the preload's own request fails, the next one that succeeds brings the lists too.
 */
export function usePreloader() {
  const token = useAppSelector(selectToken);
  useConfigureAxios();

  useEffect(
    () =>
      listeners.startListening({
        actionCreator: fetchMyProfileThunk.fulfilled,
        effect({ payload }, { dispatch, getState }) {
          // An answer that outlasted its session is not the profile that the store holds.
          const isCurrent = payload?.iUser && payload.iUser === selectUserId(getState());
          if (!isDataOwed || !selectToken(getState()) || !isCurrent) return;
          isDataOwed = false;
          loadMemberLists(dispatch);
          setPreferences(dispatch, payload.Preferences);
        },
      }),
    [],
  );

  useEffect(() => {
    if (!token) isDataOwed = true;
    else if (isDataOwed && isSessionValid(token)) void preloadProfile();
  }, [token]);

  // After a start without a connection.
  useEffect(
    () =>
      watchConnection((isConnected) => {
        const state = store.getState();
        const hasFailed = isDataOwed && selectProfileStatus(state) === 'failed';
        if (isConnected && hasFailed && isSessionValid(selectToken(state))) void preloadProfile();
      }),
    [],
  );
}
