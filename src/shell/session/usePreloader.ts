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
import { describeFailure } from '@/utils/describeFailure';

import { loadMemberLists } from './memberLists';
import { useConfigureAxios } from './useConfigureAxios';

let isPreloadDue = true;

const requirePreload = () => void (isPreloadDue = true);

/** Whether the next profile that arrives will bring the member's lists. */
export const isPreloadPending = () => isPreloadDue;

/** Once for all who ask meanwhile: a request that the service refuses goes out again with the renewed token. */
const preloadProfile = dedupeRequests([], async () => {
  const isFirst = selectProfileStatus(store.getState()) === 'idle';
  try {
    await store.dispatch(fetchMyProfileThunk()).unwrap();
  } catch (failure) {
    const description = JSON.stringify(describeFailure(failure));
    if (isFirst) crashReporter.report('Profile preload failed', description, { severity: 'warning' });
    else console.warn('Profile preload failed', description);
  }
});

/** Renews the session first, so that a refused profile doesn't ask for it: the end of a session is told by its occasion. */
function startSession(occasion: SessionEnd['occasion']) {
  const token = selectToken(store.getState());
  if (!isSignedIn(token)) return;
  if (!isSessionValid(token)) void renewSession(occasion);
  if (isPreloadDue) void preloadProfile();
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
          if (!isPreloadDue || !selectToken(getState()) || !isCurrent) return;
          isPreloadDue = false;
          loadMemberLists(dispatch);
          setPreferences(dispatch, payload.Preferences);
        },
      }),
    [],
  );

  useEffect(requirePreload, []);
  // Not when a drawing finds nobody signed in: by then somebody else may be.
  useOnSignOut(requirePreload);

  useEffect(() => startSession('start'), [token]);

  // After a start without a connection, or a day without one.
  useEffect(() => watchConnection((isConnected) => isConnected && startSession('request')), []);
}
