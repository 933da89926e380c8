import { useEffect, useState } from 'react';

import type { Status } from '@/constants/status';
import { useRetryWhenOnline } from '@/design-system/callouts/useRetryWhenOnline';
import {
  selectFollowersFetchStatus,
  selectFollowingFetchStatus,
  selectFriendsFetchStatus,
  selectMyFollowers,
  selectMyFollowing,
  selectMyFriends,
  selectMyPendingRequests,
  selectPendingFriendsFetchStatus,
} from '@/store/members/connectionSelectors';
import {
  fetchMyFollowersThunk,
  fetchMyFollowingThunk,
  fetchMyFriendsThunk,
  fetchMyPendingFriendRequestsThunk,
} from '@/store/members/connectionThunks';
import { useAppDispatch, useAppSelector, type RootState } from '@/store/store';

/**
 * Fetches one of the member's lists when the screen opens. Has its own status, because other screens fetch the list,
 * too: their requests must not hide what the member is reading.
 */
function useFetchOnOpening(fetchList: typeof fetchMyFriendsThunk, selectStatus: (state: RootState) => Status) {
  const dispatch = useAppDispatch();
  const status = useAppSelector(selectStatus);
  const [outcome, setOutcome] = useState<Status>('loading');
  if (outcome === 'failed' && status === 'succeeded') setOutcome('succeeded');

  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    void dispatch(fetchList()).then((action) => setOutcome(fetchList.fulfilled.match(action) ? 'succeeded' : 'failed'));
  }, [attempt, dispatch, fetchList]);

  const reload = () => {
    setOutcome('loading');
    setAttempt(attempt + 1);
  };
  return { loading: outcome === 'loading', error: outcome === 'failed', reload };
}

export function useFetchMyFriends() {
  const friends = useFetchOnOpening(fetchMyFriendsThunk, selectFriendsFetchStatus);
  const requests = useFetchOnOpening(fetchMyPendingFriendRequestsThunk, selectPendingFriendsFetchStatus);
  return {
    members: useAppSelector(selectMyFriends),
    pendingFriends: useAppSelector(selectMyPendingRequests),
    loading: friends.loading || requests.loading,
    // The friends show even if the requests fail to load.
    error: friends.error,
    reload: () => {
      friends.reload();
      requests.reload();
    },
  };
}

export function useFetchMyFollwers() {
  const outcome = useFetchOnOpening(fetchMyFollowersThunk, selectFollowersFetchStatus);
  return { members: useAppSelector(selectMyFollowers), ...outcome };
}

export function useFetchMyFollowing() {
  const outcome = useFetchOnOpening(fetchMyFollowingThunk, selectFollowingFetchStatus);
  // Also while its tab isn't open, when its error can't retry itself. The app retries the other lists.
  useRetryWhenOnline(outcome.error ? outcome.reload : undefined);
  return { members: useAppSelector(selectMyFollowing), ...outcome };
}
