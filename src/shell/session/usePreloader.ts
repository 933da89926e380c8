import { useEffect } from 'react';

import { watchConnection } from '@/platform/network';
import { crashReporter } from '@/platform/reports/crashReporter';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectProfileStatus, selectUserId } from '@/store/members/usersSlice';
import { dedupeRequests } from '@/store/createAppThunk';
import { setPreferences } from '@/store/preferences/setPreferences';
import { selectToken } from '@/store/session/authSlice';
import { isSessionValid } from '@/store/session/isSessionValid';
import { isSignedIn } from '@/store/session/isSignedIn';
import { renewSession, type SessionEnd } from '@/store/session/sessionLifecycle';
import { useOnSignOut } from '@/store/session/useOnSignOut';
import { listeners, store, useAppSelector } from '@/store/store';
import { describeError } from '@/utils/describeError';

import { loadMemberLists } from './memberLists';
import { useConfigureAxios } from './useConfigureAxios';

let isPreloadDue = true;

const requirePreload = () => void (isPreloadDue = true);

/** Whether the member's lists will load after the next profile. */
export const isPreloadPending = () => isPreloadDue;

/** Deduplicated: a renewed token calls this again while the request that was rejected with the old one is retried. */
const preloadProfile = dedupeRequests([], async () => {
  const isFirst = selectProfileStatus(store.getState()) === 'idle';
  try {
    await store.dispatch(fetchMyProfileThunk()).unwrap();
  } catch (error) {
    const description = JSON.stringify(describeError(error));
    if (isFirst) crashReporter.report('Profile preload failed', description, { severity: 'warning' });
    else console.warn('Profile preload failed', description);
  }
});

/**
 * Renews an expired session itself, because `trigger` decides how its end is reported: after a 401 to the profile
 * request, it would always be "request".
 */
function startSession(trigger: SessionEnd['trigger']) {
  const token = selectToken(store.getState());
  if (!isSignedIn(token)) return;
  if (!isSessionValid(token)) void renewSession(trigger);
  if (isPreloadDue) void preloadProfile();
}

/**
 * Loads the member's lists and preferences once per session, after the first successful profile request. It can be any
 * caller's, in case the preload's own request fails.
 */
export function usePreloader() {
  const token = useAppSelector(selectToken);
  useConfigureAxios();

  useEffect(
    () =>
      listeners.startListening({
        actionCreator: fetchMyProfileThunk.fulfilled,
        effect({ payload }, { dispatch, getState }) {
          // A response from an earlier session isn't the profile in the store.
          const isCurrent = payload?.iUser && payload.iUser === selectUserId(getState());
          if (!isPreloadDue || !selectToken(getState()) || !isCurrent) return;
          isPreloadDue = false;
          loadMemberLists(dispatch);
          setPreferences(dispatch, payload.Preferences);
        },
      }),
    [],
  );

  useEffect(requirePreload, []);
  // Not an effect on `token`: if another member signs in immediately, no render sees the signed-out state.
  useOnSignOut(requirePreload);

  useEffect(() => startSession('start'), [token]);

  // In case the app started offline, or the session expired while offline.
  useEffect(() => watchConnection((isConnected) => isConnected && startSession('request')), []);
}
