import { useEffect } from 'react';

import { FETCH_LIMIT } from '@/constants/search';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { watchForeground } from '@/platform/appState';
import { fetchSearchLabelsThunk } from '@/store/search/searchThunks';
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
  if (!isSignedIn || !fetchMyProfileThunk.fulfilled.match(outcome) || !outcome.payload?.iUser) return;
  if (!isPreloading) refreshMemberLists(store.dispatch);
  void store.dispatch(fetchSearchLabelsThunk({ offset: 0, limit: FETCH_LIMIT, startsAnew: true }));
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
