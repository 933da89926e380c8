import { uniqBy } from 'es-toolkit/array/uniqBy';

import type { BottleState } from '@/constants/bottles';
import { page, rowsOrEmpty } from '@/utils/parsing/schema';

import { apiClient } from './client/apiClient';
import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { readResponse, checkResponse } from './client/handleResponse';
import { path } from './client/path';
import { readBodyOrError } from './client/readBodyOrError';
import { foundMember, memberBottle, memberSummary, userProfile } from './records/member';

async function fetchMembers(url: string, client: Pick<typeof apiClient, 'get'> = apiClient) {
  const members = await readResponse(client.get(url), rowsOrEmpty(memberSummary));
  return uniqBy(members, ({ iUser }) => iUser);
}

export const fetchMyFriends = () => fetchMembers('/my/friends');
export const fetchMyFollowers = () => fetchMembers('/my/followers');
export const fetchMyFollowing = () => fetchMembers('/my/following');
/** Received requests that the member hasn't answered. */
export const getPendingFriendRequests = () => fetchMembers('/my/friend_requests');

export const fetchUserFriends = (iUser: number) => fetchMembers(path`/users/${iUser}/friends`);
export const fetchUserFollowers = (iUser: number) => fetchMembers(path`/users/${iUser}/followers`);
export const fetchUserFollowing = (iUser: number) => fetchMembers(path`/users/${iUser}/following`);

export const getRecommendedUsers = () => fetchMembers('my/recommendations/users', apiOrFixtureClient);

const post = (url: string) => (iUser: number) => checkResponse(apiClient.post(url, { iUser }));
const remove = (url: string, query?: { decline: 1 }) => (iUser: number) =>
  checkResponse(apiClient.delete(url, query, { data: { iUser } }));

export const postFollowUser = post('/social/fan');
export const deleteFollowUser = remove('/social/fan');
/** Sends a friend request, or accepts the other member's. */
export const postFriendUser = post('/social/friend');
/** Ends a friendship, or withdraws a request. */
export const deleteFriendUser = remove('/social/friend');
export const declinePendingFriendRequest = remove('/social/friend', { decline: 1 });
export const postMuteUser = post('/social/ignore');
export const deleteMuteUser = remove('/social/ignore');

/** Never throws. */
export const fetchUserProfile = (iUser: number) =>
  readBodyOrError(apiClient.get(path`/social/user/${iUser}`), userProfile);

export const fetchUserBottles = (iUser: number, bottleState: BottleState, limit: number, offset: number) =>
  readResponse(apiClient.get(path`/users/${iUser}/wines`, { bottleState, limit, offset }), page(memberBottle));

export const fetchSearchUsers = (q: string, limit: number, offset: number) =>
  readResponse(apiClient.get('/search/users', { q, limit, offset }), page(foundMember));
