import { isFulfilled, isRejected } from '@reduxjs/toolkit';
import { useEffect } from 'react';

import type { RequestError } from '@/api/client/handleResponse';
import { isRefused } from '@/api/client/refusals';
import {
  fetchMyFollowersThunk,
  fetchMyFollowingThunk,
  fetchMyFriendsThunk,
  fetchMyPendingFriendRequestsThunk,
} from '@/store/members/connectionThunks';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectToken } from '@/store/session/authSlice';
import { isSignedIn } from '@/store/session/isSignedIn';
import { listeners } from '@/store/store';

import { memberLists, type FetchOfList } from './memberLists';

const connectionLists = [
  fetchMyFriendsThunk,
  fetchMyFollowersThunk,
  fetchMyFollowingThunk,
  fetchMyPendingFriendRequestsThunk,
];

const FIRST_WAIT_MS = 5000;
const LONGEST_WAIT_MS = 300_000;

/**
 * A poor line loses single answers, and never tells that the connection is back. What the screens rely on is asked for again
 * until it has come: without it new bottles seem not to have been added, and forms offer no places.
 */
export function useLostLists() {
  useEffect(() => {
    const lists: FetchOfList[] = [fetchMyProfileThunk, ...connectionLists, ...memberLists];
    const stops = lists.map((fetchList) => {
      let nextWait = FIRST_WAIT_MS;
      return listeners.startListening({
        predicate: ({ type }) => type.startsWith(`${fetchList.typePrefix}/`),
        async effect(action, { cancelActiveListeners, delay, dispatch, getState }) {
          // Somebody else may ask meanwhile.
          cancelActiveListeners();
          if (isFulfilled(action)) nextWait = FIRST_WAIT_MS;
          if (!isRejected(action) || isRefused(action.error as RequestError)) return;
          const wait = nextWait;
          nextWait = Math.min(2 * wait, LONGEST_WAIT_MS);
          await delay(wait);
          if (isSignedIn(selectToken(getState()))) void dispatch(fetchList());
        },
      });
    });
    return () => stops.forEach((stop) => stop({ cancelActive: true }));
  }, []);
}
