import { useEffect } from 'react';

import { FETCH_LIMIT } from '@/constants/search';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { watchForeground } from '@/platform/appState';
import { fetchSearchLabelsThunk } from '@/store/search/searchThunks';
import { selectToken } from '@/store/session/authSlice';
import { isSignedIn } from '@/store/session/isSignedIn';
import { handleBackground, handleForeground } from '@/store/preferences/withoutForegroundRefresh';
import { store } from '@/store/store';

import { refreshMemberLists } from './memberLists';
import { isPreloadPending } from './usePreloader';

const isMemberSignedIn = () => isSignedIn(selectToken(store.getState()));

/** The first request renews a token that has expired in the background. */
async function refresh() {
  const isPreloading = isPreloadPending();
  const outcome = await store.dispatch(fetchMyProfileThunk());
  const hasSession = selectToken(store.getState()) !== undefined;
  if (!hasSession || !fetchMyProfileThunk.fulfilled.match(outcome) || !outcome.payload?.iUser) return;
  if (!isPreloading) refreshMemberLists(store.dispatch);
  void store.dispatch(fetchSearchLabelsThunk({ offset: 0, limit: FETCH_LIMIT, isRestart: true }));
}

export function useForegroundRefresh() {
  useEffect(() => {
    let wasSignedIn = isMemberSignedIn();
    return watchForeground({
      onLeave() {
        handleBackground();
        wasSignedIn = isMemberSignedIn();
      },
      onReturn() {
        const hadLeft = handleForeground();
        if (hadLeft && wasSignedIn && selectToken(store.getState())) void refresh();
      },
    });
  }, []);
}
