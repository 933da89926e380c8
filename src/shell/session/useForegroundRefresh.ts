import { useEffect } from 'react';

import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { watchForeground } from '@/platform/appState';
import { selectToken } from '@/store/session/authSlice';
import { isSessionValid } from '@/store/session/isSessionValid';
import { selectDisableRefreshOnForeground } from '@/store/preferences/preferencesSlice';
import { store } from '@/store/store';

import { refreshMemberLists } from './memberLists';
import { isPreloadOwed } from './usePreloader';

const hasValidSession = () => isSessionValid(selectToken(store.getState()));

/** A token that ran out meanwhile is renewed by the first request. */
async function refresh() {
  const isPreloading = isPreloadOwed();
  const outcome = await store.dispatch(fetchMyProfileThunk());
  const isSignedIn = selectToken(store.getState()) !== undefined;
  if (isSignedIn && !isPreloading && fetchMyProfileThunk.fulfilled.match(outcome) && outcome.payload?.iUser) {
    refreshMemberLists(store.dispatch);
  }
}

/** Brings the member's data up to date on each return to the app. */
export function useForegroundRefresh() {
  useEffect(() => {
    let wasSignedIn = hasValidSession();
    return watchForeground({
      onLeave() {
        wasSignedIn = hasValidSession();
      },
      onReturn() {
        const state = store.getState();
        if (wasSignedIn && selectToken(state) && !selectDisableRefreshOnForeground(state)) void refresh();
      },
    });
  }, []);
}
