import { isFulfilled, isRejected } from '@reduxjs/toolkit';
import { useEffect } from 'react';

import type { RequestError } from '@/api/client/handleResponse';
import { isRefused } from '@/api/client/refusals';
import { watchConnection } from '@/platform/network';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { fetchMyPendingFriendRequestsThunk } from '@/store/members/connectionThunks';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectToken } from '@/store/session/authSlice';
import { isSignedIn } from '@/store/session/isSignedIn';
import { listeners, store } from '@/store/store';

import { memberLists, type FetchOfList } from './memberLists';

const FIRST_WAIT_MS = 5000;
const LONGEST_WAIT_MS = 300_000;

/** At the start of the app the bottles follow the member's profile, and so do all other lists. */
const bringCollection: FetchOfList[] = [fetchMyProfileThunk, fetchBottlesThunk];

/** Of a collection that has never come, the screens say so themselves, and offer another try. */
const isSilent = (fetchList: FetchOfList) =>
  !bringCollection.includes(fetchList) || store.getState().mycellar.bottles.ids.length > 0;

/**
 * A poor line loses single answers, and never tells that the connection is back. Lists whose failure nobody sees are asked
 * for again until they have come: without them new bottles seem not to have been added, and forms offer no places.
 */
export function useRetryFailedLists() {
  useEffect(() => {
    const lost = new Set<FetchOfList>();
    let isOnline = true;
    const askAgain = (fetchList: FetchOfList) => {
      if (isOnline && isSignedIn(selectToken(store.getState())) && isSilent(fetchList))
        void store.dispatch(fetchList());
    };

    const wanted: FetchOfList[] = [fetchMyProfileThunk, fetchMyPendingFriendRequestsThunk, ...memberLists];
    const stops = wanted.map((fetchList) => {
      let nextWait = FIRST_WAIT_MS;
      return listeners.startListening({
        predicate: ({ type }) => type.startsWith(`${fetchList.typePrefix}/`),
        async effect(action, { cancelActiveListeners, delay }) {
          // Somebody else may ask meanwhile.
          cancelActiveListeners();
          lost.delete(fetchList);
          if (isFulfilled(action)) nextWait = FIRST_WAIT_MS;
          if (!isRejected(action) || isRefused(action.error as RequestError)) return;
          lost.add(fetchList);
          const wait = nextWait;
          nextWait = Math.min(2 * wait, LONGEST_WAIT_MS);
          await delay(wait);
          askAgain(fetchList);
        },
      });
    });
    const stopWatching = watchConnection((isConnected) => {
      isOnline = isConnected;
      [...lost].forEach(askAgain);
    });
    return () => {
      stops.forEach((stop) => stop({ cancelActive: true }));
      stopWatching();
    };
  }, []);
}
