import { isFulfilled, isRejected } from '@reduxjs/toolkit';
import { useEffect } from 'react';

import type { RequestError } from '@/api/client/handleResponse';
import { isClientError } from '@/api/client/errorResponses';
import { watchConnection } from '@/platform/network';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import {
  fetchMyFollowersThunk,
  fetchMyFriendsThunk,
  fetchMyPendingFriendRequestsThunk,
} from '@/store/members/connectionThunks';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectToken } from '@/store/session/authSlice';
import { isSignedIn } from '@/store/session/isSignedIn';
import { listeners, store } from '@/store/store';

import { memberLists, type FetchOfList } from './memberLists';

const FIRST_WAIT_MS = 5000;
const MAX_WAIT_MS = 300_000;

/** Includes the profile: at startup, the bottles only load after it. */
const collectionRequests: FetchOfList[] = [fetchMyProfileThunk, fetchBottlesThunk];

/** While no collection has loaded, the screens show the failure themselves, with a button to retry. */
const isSilent = (fetchList: FetchOfList) =>
  !collectionRequests.includes(fetchList) || store.getState().mycellar.bottles.ids.length > 0;

/**
 * Retries failed lists with backoff until they have loaded or are rejected: a slow connection loses single responses
 * without going offline. Only for failures that no screen shows: members would just find new bottles missing, and forms
 * without locations.
 */
export function useRetryFailedLists() {
  useEffect(() => {
    const failed = new Set<FetchOfList>();
    let isOnline = true;
    const retry = (fetchList: FetchOfList) => {
      if (isOnline && isSignedIn(selectToken(store.getState())) && isSilent(fetchList))
        void store.dispatch(fetchList());
    };

    const fetches: FetchOfList[] = [
      fetchMyProfileThunk,
      fetchMyPendingFriendRequestsThunk,
      fetchMyFollowersThunk,
      fetchMyFriendsThunk,
      ...memberLists,
    ];
    const stops = fetches.map((fetchList) => {
      let nextWait = FIRST_WAIT_MS;
      return listeners.startListening({
        predicate: ({ type }) => type.startsWith(`${fetchList.typePrefix}/`),
        async effect(action, { cancelActiveListeners, delay }) {
          // Another caller may have requested the list since.
          cancelActiveListeners();
          failed.delete(fetchList);
          if (isFulfilled(action)) nextWait = FIRST_WAIT_MS;
          if (!isRejected(action) || isClientError(action.error as RequestError)) return;
          failed.add(fetchList);
          await delay(nextWait);
          // After the delay, which newer requests cancel: the failures of other callers don't prolong the wait.
          nextWait = Math.min(2 * nextWait, MAX_WAIT_MS);
          retry(fetchList);
        },
      });
    });
    const stopWatching = watchConnection((isConnected) => {
      isOnline = isConnected;
      [...failed].forEach(retry);
    });
    return () => {
      stops.forEach((stop) => stop({ cancelActive: true }));
      stopWatching();
    };
  }, []);
}
