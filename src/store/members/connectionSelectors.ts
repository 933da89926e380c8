import { createSelector, type EntityState } from '@reduxjs/toolkit';
import { groupBy } from 'es-toolkit/array/groupBy';

import type { MemberSummary } from '@/api/records/member';
import type { RootState } from '@/store/store';
import { sortTexts } from '@/utils/texts/textOrder';

import { membersAdapter } from './myConnections';

const selectFriendsState = (state: RootState) => state.users.friends;
const selectFollowersState = (state: RootState) => state.users.followers;
const selectFollowingState = (state: RootState) => state.users.following;
const selectPendingFriendsState = (state: RootState) => state.users.pendingFriends;
const selectOutgoingFriendRequestsState = (state: RootState) => state.users.outgoingFriendRequests;
export const selectRecommendedConnections = (state: RootState) => state.users.recommendedConnections;

export const selectFriendsFetchStatus = (state: RootState) => selectFriendsState(state).status;
export const selectFollowersFetchStatus = (state: RootState) => selectFollowersState(state).status;
export const selectFollowingFetchStatus = (state: RootState) => selectFollowingState(state).status;
export const selectPendingFriendsFetchStatus = (state: RootState) => selectPendingFriendsState(state).status;

/** Sorts by name. A `sortComparer` of the adapter would compare thousands of names ten times as often. */
function getSelectors(selectMembers: (state: RootState) => EntityState<MemberSummary, number>) {
  const selectors = membersAdapter.getSelectors(selectMembers);
  const selectAll = createSelector([selectors.selectAll], (members) => {
    const byName = groupBy(members, ({ Name }) => Name || '');
    return sortTexts(Object.keys(byName)).flatMap((name) => byName[name]!);
  });
  const selectIds = createSelector([selectAll], (members) => members.map(({ iUser }) => iUser));
  return { ...selectors, selectAll, selectIds };
}

/** @public */
export const {
  selectAll: selectMyFriends,
  selectIds: selectMyFriendIds,
  selectTotal: selectMyFriendCount,
  selectById: selectFriendById,
} = getSelectors(selectFriendsState);

/** @public */
export const {
  selectAll: selectMyFollowers,
  selectIds: selectMyFollowerIds,
  selectTotal: selectMyFollowerCount,
  selectById: selectFollowerById,
} = getSelectors(selectFollowersState);

export const {
  selectAll: selectMyFollowing,
  selectIds: selectMyFollowingIds,
  selectTotal: selectMyFollowingCount,
  selectById: selectFollowingById,
} = getSelectors(selectFollowingState);

export const {
  selectAll: selectMyPendingRequests,
  selectIds: selectPendingFriendIds,
  selectTotal: selectMyPendingRequestCount,
  selectById: selectPendingFriendById,
} = getSelectors(selectPendingFriendsState);

export const { selectIds: selectOutgoingRequestIds, selectById: selectOutgoingFriendRequestByUserId } =
  membersAdapter.getSelectors(selectOutgoingFriendRequestsState);

export const selectConnection = (state: RootState, iUser: number) =>
  selectPendingFriendById(state, iUser) ?? selectFriendById(state, iUser) ?? selectFollowerById(state, iUser);

/**
 * Friends and followers have a `count`, because their lists may not have loaded. It isn't persisted: until the profile
 * or the list is refetched, the counts in the stored profile are the fallback.
 */
export const selectMyConnectionCounts = createSelector(
  [
    ({ users }: RootState) => users.friends.count ?? users.myProfile.Buddies,
    ({ users }: RootState) => users.followers.count ?? users.myProfile.Fans,
    selectMyFollowingCount,
  ],
  (friends = 0, followers = 0, following = 0) => ({ friends, followers, following }),
);
