import { respondManually, mockApi } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import type { AppDispatch } from '@/store/store';
import { startSlices } from '@/store/testing/startSlices';

import * as lists from './connectionSelectors';
import * as actions from './connectionThunks';
import { fetchMyProfileThunk } from './profileThunks';
import { selectProfileById, upsertProfiles, userProfile } from './userProfileSlice';
import { selectProfileError, userSlice } from './usersSlice';

const [FRIEND, FOLLOWED, FOLLOWER, ASKING, ASKED, BLOCKED, STRANGER] = [103, 104, 105, 106, 108, 109, 110];

const startDevice = () => startSlices({ users: userSlice.reducer, userProfile: userProfile.reducer });
type Device = ReturnType<typeof startDevice>;

const fetchLists = [
  actions.fetchMyFriendsThunk,
  actions.fetchMyFollowersThunk,
  actions.fetchMyFollowingThunk,
  actions.fetchMyPendingFriendRequestsThunk,
];

async function loadDevice(iUser: number) {
  const device = startDevice();
  await device.dispatch(fetchMyProfileThunk()).unwrap();
  for (const fetch of fetchLists) await device.dispatch(fetch()).unwrap();
  await device.dispatch(actions.fetchUserProfileThunk(iUser)).unwrap();
  return device;
}

function read({ getState }: Device, iUser: number) {
  const state = getState();
  const { iFavorite, iIgnore, Fans } = selectProfileById(iUser)(state)!;
  return {
    friends: lists.selectMyFriendIds(state),
    following: lists.selectMyFollowingIds(state),
    asking: lists.selectPendingFriendIds(state),
    asked: lists.selectOutgoingRequestIds(state),
    counts: lists.selectMyConnectionCounts(state),
    isFollowed: Boolean(iFavorite),
    isBlocked: Boolean(iIgnore),
    // Blocking doesn't change the number of followers until the profile is refetched.
    fans: !iIgnore && Fans,
  };
}

type Change = (dispatch: AppDispatch, userId: number) => { unwrap: () => Promise<unknown> };

const follow: Change = (dispatch, userId) => dispatch(actions.followUserThunk({ userId, name: 'As listed' }));
const unfollow: Change = (dispatch, userId) => dispatch(actions.unfollowUserThunk({ userId }));
const befriend: Change = (dispatch, userId) => dispatch(actions.friendUserThunk({ userId }));
const unfriend: Change = (dispatch, userId) => dispatch(actions.unfriendUserThunk({ userId }));
const decline: Change = (dispatch, userId) => dispatch(actions.declineFriendRequestThunk({ userId }));
const mute: Change = (dispatch, userId) => dispatch(actions.muteUserThunk({ userId }));
const unmute: Change = (dispatch, userId) => dispatch(actions.unmuteUserThunk({ userId }));

const changes: [string, Change, number][] = [
  ['following', follow, FOLLOWER],
  ['following a blocked member', follow, BLOCKED],
  ['unfollowing', unfollow, FOLLOWED],
  ['sending a friend request', befriend, STRANGER],
  ['accepting a friend request', befriend, ASKING],
  ['ending a friendship', unfriend, FRIEND],
  ['withdrawing a friend request', unfriend, ASKED],
  ['declining a friend request', decline, ASKING],
  ['blocking a followed member', mute, FOLLOWED],
  ['unblocking', unmute, BLOCKED],
];

let member: Awaited<ReturnType<typeof connectToService>>['member'];

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  ({ member } = await connectToService());
});

/** Loses the responses to all changes, and unless `isCarriedOut`, the changes themselves. */
function breakConnection(isCarriedOut: boolean) {
  const { send } = member;
  member.send = (async (...request: Parameters<typeof send>) => {
    if (request[0] === 'GET') return send(...request);
    if (isCarriedOut) await send(...request);
    return {};
  }) as typeof send;
}

it.each([
  ...changes.map((change) => [...change, false] as const),
  ...changes.map(([name, ...change]) => [`${name} with a lost response`, ...change, true] as const),
])('%s results in the same state as on another device', async (_, change, iUser, isResponseLost) => {
  const device = await loadDevice(iUser);
  const before = read(device, iUser);
  if (isResponseLost) breakConnection(true);
  await change(device.dispatch, iUser).unwrap();
  const after = read(device, iUser);
  expect(after).not.toEqual(before);
  // Sent friend requests are only known from profiles that were opened.
  expect(after).toEqual(read(await loadDevice(iUser), iUser));
});

it('a rejected or lost request changes nothing', async () => {
  const device = await loadDevice(FRIEND);
  const before = device.getState();
  breakConnection(false);
  for (const [, change, iUser] of changes) {
    await expect(change(device.dispatch, iUser).unwrap()).rejects.toMatchObject({ message: 'Network Error' });
  }
  const requests = mockApi(() => ({ status: 400, body: { error: 'bad_request' } }));
  for (const [, change, iUser] of changes) {
    await expect(change(device.dispatch, iUser).unwrap()).rejects.toMatchObject({ status: 400 });
  }
  expect(requests).toHaveLength(changes.length);
  expect(device.getState()).toEqual(before);
});

it('uses the details from lists for members whose profile was never loaded', async () => {
  const { dispatch, getState } = startDevice();
  await dispatch(actions.fetchMyPendingFriendRequestsThunk());
  const request = lists.selectPendingFriendById(getState(), ASKING);
  await befriend(dispatch, ASKING).unwrap();
  expect(request?.Name).toBe('quillmoor');
  expect(lists.selectFriendById(getState(), ASKING)).toEqual(request);

  await follow(dispatch, FOLLOWER).unwrap();
  expect(lists.selectFollowingById(getState(), FOLLOWER)).toMatchObject({ Name: 'As listed', ProfilePhotoUrl: null });
});

it('removes an outgoing request to a friend, whichever response arrives first', async () => {
  const { dispatch, getState } = startDevice();
  const respond = respondManually();
  const friends = { body: [{ iUser: FRIEND, Name: 'Odo' }] };
  const asking = befriend(dispatch, FRIEND);
  await respond(0, {});
  await asking;
  expect(lists.selectOutgoingRequestIds(getState())).toEqual([FRIEND]);
  const fetching = dispatch(actions.fetchMyFriendsThunk());
  await respond(1, friends);
  await fetching;
  expect(lists.selectOutgoingRequestIds(getState())).toEqual([]);

  const accepting = befriend(dispatch, FRIEND);
  await respond(2, {});
  await accepting;
  expect(lists.selectOutgoingRequestIds(getState())).toEqual([]);
});

it('keeps a profile when its refetch fails', async () => {
  const device = await loadDevice(FRIEND);
  const before = selectProfileById(FRIEND)(device.getState());
  mockApi(() => ({ status: 500, body: { error: 'server_error' } }));
  await device.dispatch(actions.fetchUserProfileThunk(FRIEND)).unwrap();
  expect(selectProfileById(FRIEND)(device.getState())).toBe(before);
  expect(lists.selectFriendById(device.getState(), FRIEND)).toBeDefined();
});

it('reads "0" in a profile as false, and tolerates a missing name and a numeric photo URL', async () => {
  const { dispatch, getState } = startDevice();
  const flags = { iIgnore: '0', iFavorite: '0', fHideBottleCount: '0', PermissionStatus: '0' };
  mockApi(() => ({
    status: 200,
    body: { iUser: String(FRIEND), Name: null, ProfilePhotoUrl: 42, Fans: '4', ...flags },
  }));
  await dispatch(actions.fetchUserProfileThunk(FRIEND));
  expect(lists.selectMyFollowing(getState())).toEqual([]);
  await dispatch(actions.followUserThunk({ userId: FRIEND, name: '' }));
  const followed = {
    iUser: FRIEND,
    Name: '',
    ProfilePhotoUrl: '42',
    Fans: 5,
    fHideBottleCount: 0,
    PermissionStatus: 0,
  };
  expect(selectProfileById(FRIEND)(getState())).toMatchObject(followed);
});

it("updates the counts of the member's own profile, even if they arrive as strings", async () => {
  const { dispatch, getState } = startDevice();
  await dispatch(actions.fetchMyPendingFriendRequestsThunk());
  mockApi(() => ({ status: 200, body: { iUser: '101', Buddies: '18', Fans: '7' } }));
  await dispatch(fetchMyProfileThunk());
  await befriend(dispatch, ASKING);
  expect(lists.selectMyConnectionCounts(getState())).toMatchObject({ friends: 19, followers: 7 });
});

it("keeps the error message that arrives instead of the member's own profile", async () => {
  const { dispatch, getState } = startDevice();
  mockApi(() => ({ status: 200, body: { error_description: 'Your account is locked.' } }));
  await dispatch(fetchMyProfileThunk());
  expect(selectProfileError(getState())).toBe('Your account is locked.');
});

it('fetching a list updates loaded profiles, but adds none', async () => {
  const { dispatch, getState } = startDevice();
  dispatch(upsertProfiles([{ iUser: FRIEND, City: 'Bristol' }]));
  await dispatch(actions.fetchMyFriendsThunk());
  expect(getState().userProfile.profiles.ids).toEqual([FRIEND]);
  expect(selectProfileById(FRIEND)(getState())).toMatchObject({ Name: 'odopike', City: 'Bristol' });
  expect(selectProfileById(0)(getState())).toBeUndefined();
});

it.each([
  ['null', { status: 200, body: null }, [], 'succeeded'],
  ['malformed rows', { status: 200, body: [null, {}, { iUser: '8', Name: 5 }, { iUser: 9 }] }, [9, 8], 'succeeded'],
  ['an object', { status: 200, body: {} }, [FRIEND], 'failed'],
  ['no response', {}, [FRIEND], 'failed'],
])('tolerates %s instead of a list', async (_, response, ids, status) => {
  const { dispatch, getState } = startDevice();
  mockApi(() => ({ status: 200, body: [{ iUser: FRIEND, Name: 'Odo' }] }));
  await dispatch(actions.fetchMyFriendsThunk());
  mockApi(() => response);
  await dispatch(actions.fetchMyFriendsThunk());
  expect(lists.selectMyFriendIds(getState())).toEqual(ids);
  expect(lists.selectFriendsFetchStatus(getState())).toBe(status);
});

it('puts the newest recommendations first, without duplicates', async () => {
  const { dispatch, getState } = startDevice();
  for (const ids of [[1, 2], [], [3, 2]]) {
    mockApi(() => ({ status: 200, body: ids.map((iUser) => ({ iUser, Name: `m${iUser}` })) }));
    await dispatch(actions.fetchRecommendedConnectionsThunk());
  }
  expect(lists.selectRecommendedConnections(getState()).map(({ iUser }) => iUser)).toEqual([3, 2, 1]);
});
