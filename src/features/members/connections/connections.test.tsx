import { act, fireEvent, screen } from '@testing-library/react-native';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { flushTimers } from '@/design-system/testing/timers';
import { watchConnection } from '@/platform/network';
import { cellarSlice } from '@/store/collection/cellarSlice';
import { followUserThunk } from '@/store/members/connectionThunks';
import { userProfile } from '@/store/members/userProfileSlice';
import { manuallyUpdateMyProfile, userSlice } from '@/store/members/usersSlice';
import { startSlices } from '@/store/testing/startSlices';

import { filterByName } from './filterByName';
import { MySocial } from './MySocial';
import { UserSocial } from './UserSocial';

jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () =>
  jest.requireActual('@/design-system/testing/tallList'),
);

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const ME = 7;
const member = (iUser: number, Name: string) => ({ iUser, Name, ProfilePhotoUrl: null, Notes: 0, Bottles: 0 });
const [ann, bo, cleo, dag] = [member(1, 'Ann'), member(2, 'Bo'), member(3, 'Cleo'), member(4, 'Dag')];

let responses: Record<string, MockResponse>;
let store: ReturnType<typeof startSlices>;

const open = (initialUrl: string) =>
  openScreens({ 'profile/social': MySocial, 'user/social': UserSocial }, store, initialUrl);
const search = async (text: string) => {
  fireEvent.changeText(screen.getByPlaceholderText('Search friends and followers'), text);
  await flushTimers();
};
const getTab = (name: RegExp) => screen.getByRole('tab', { name });
const getNames = () => screen.queryAllByText(/^(Ann|Bo|Cleo|Dag)$/).map(({ props }) => String(props.children));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  store = startSlices({
    mycellar: cellarSlice.reducer,
    userProfile: userProfile.reducer,
    users: userSlice.reducer,
  });
  store.dispatch(manuallyUpdateMyProfile({ iUser: ME, Name: 'Me', isEmailValid: true }));
  responses = {
    'get /my/friends': { body: [cleo, ann] },
    'get /my/friend_requests': { body: [dag, bo] },
    'get /my/followers': { body: [bo] },
    'get /my/following': { body: [] },
  };
  mockApi(({ request }) => ({ status: 200, body: [], ...responses[request] }));
});

it('lists friend requests first, and moves them once they are answered', async () => {
  await open('/profile/social');
  expect(getNames()).toEqual(['Bo', 'Dag', 'Ann', 'Cleo']);
  expect(getTab(/Friends/)).toHaveTextContent('Friends 2');

  await press(screen.getAllByText('Accept')[0]!);
  expect(screen.getAllByText('Accept')).toHaveLength(1);
  expect(screen.getAllByText('Unfriend')).toHaveLength(3);
  expect(getTab(/Friends/)).toHaveTextContent('Friends 3');

  responses['delete /social/friend'] = { status: 500 };
  await press('Deny');
  expect(getNames()).toContain('Dag');
  delete responses['delete /social/friend'];
  await press('Deny');
  expect(getNames()).toHaveLength(3);
});

it('keeps a friend in the list until unfriending has succeeded', async () => {
  await open('/profile/social');
  const unfriend = async (answer: string) => {
    await press(screen.getAllByText('Unfriend')[0]!);
    await press(answer);
  };
  await unfriend('Cancel');
  responses['delete /social/friend'] = { status: 500 };
  await unfriend('Continue');
  expect(getNames()).toContain('Ann');
  delete responses['delete /social/friend'];
  await unfriend('Continue');
  expect(getNames()).not.toContain('Ann');
});

it('keeps a list when another one fails, or when its own refetch fails', async () => {
  responses['get /my/followers'] = { body: {} };
  await open('/profile/social?initialTab=FOLLOWERS');
  expect(screen.getByText('Unable to Retrieve Followers')).toBeOnTheScreen();
  expect(getTab(/Followers/)).toHaveTextContent('Followers');
  expect(getTab(/Friends/)).toHaveTextContent('Friends 2');

  await press(getTab(/Friends/));
  act(() => void store.dispatch({ type: 'users/fetchMyFriends/rejected', error: {} }));
  expect(getNames()).toContain('Ann');
});

it.each(['/profile/social', '/user/social?userId=1'])(
  'refetches the failed list at %s when the member retries',
  async (url) => {
    const friends = url.startsWith('/profile') ? 'get /my/friends' : 'get /users/1/friends';
    responses[friends] = { status: 500 };
    await open(url);
    responses[friends] = { body: [cleo] };
    await press('Try Again');
    expect(getNames()).toContain('Cleo');
  },
);

it('retries a failed profile together with the lists', async () => {
  responses = { 'get /users/1/friends': { status: 500 }, 'get /social/user/1': { status: 500 } };
  await open('/user/social?userId=1');
  responses = { 'get /social/user/1': { body: { ...ann, PermissionStatus: 1 } } };
  await press('Try Again');
  expect(getNames()).toEqual(['Ann']);
});

it.each([
  ["the member's own friends", '/profile/social', 'my'],
  ["another member's friends", '/user/social?userId=1', 'users/1'],
])('retries the lists in all tabs of %s once the device is online', async (_, url, path) => {
  responses = { [`get /${path}/friends`]: { status: 500 }, [`get /${path}/following`]: { status: 500 } };
  await open(url);
  responses = { [`get /${path}/following`]: { body: [cleo] } };
  await act(async () => {
    for (const [report] of jest.mocked(watchConnection).mock.calls) [false, true].forEach(report);
  });
  await press(getTab(/Following/));
  expect(getNames()).toEqual(['Cleo']);
});

it('keeps showing the friends when the device is online again after their requests have failed', async () => {
  responses['get /my/friend_requests'] = { status: 500 };
  await open('/profile/social');
  responses['get /my/friend_requests'] = { hangs: true };
  await act(async () => {
    for (const [report] of jest.mocked(watchConnection).mock.calls) [false, true].forEach(report);
  });
  await flushTimers();
  expect(getNames()).toEqual(['Ann', 'Cleo']);
});

it('falls back to the first tab for an unknown tab in the URL', async () => {
  await open('/profile/social?initialTab=ENEMIES');
  expect(getNames()).toContain('Ann');
  await press(getTab(/Followers/));
  expect(getNames()).toEqual(['Bo']);
  await press('Follow');
  expect(getTab(/Following/)).toHaveTextContent('Following 1');
  expect(screen.getByText('Unfollow')).toBeOnTheScreen();
});

it('follows a member after a double tap, although the response arrives between its presses', async () => {
  await open('/profile/social?initialTab=FOLLOWERS');
  fireEvent.press(screen.getByText('Follow'));
  await act(() => jest.advanceTimersByTimeAsync(100));
  await press('Unfollow');
  expect(getTab(/Following/)).toHaveTextContent('Following 1');
});

it('searches all lists together', async () => {
  await open('/profile/social?launchQuery=B');
  expect(getNames()).toEqual(['Bo']);
  await search('nobody');
  expect(screen.getByText('No Results')).toBeOnTheScreen();
  expect(getTab(/Followers/)).toHaveTextContent('Followers 0');
  await search('');
  expect(getNames()).toHaveLength(4);
});

it.each([
  ['friends', 'FRIENDS', "You haven't added any friends", "They haven't added any friends"],
  ['following', 'FOLLOWING', "You don't follow anyone", "They don't follow anyone"],
  ['followers', 'FOLLOWERS', 'Inspire others to follow you', 'Be their first follower!'],
])('explains the empty list of %s', async (_, tab, mine, theirs) => {
  responses = { 'get /social/user/1': { body: { ...ann, PermissionStatus: 1 } } };
  await open(`/profile/social?initialTab=${tab}`);
  expect(screen.getByText(mine)).toBeOnTheScreen();
  screen.unmount();

  await open(`/user/social?userId=1&initialTab=${tab}`);
  expect(screen.getByText(theirs)).toBeOnTheScreen();
  expect(screen.getByText(/^Connect with them/)).toBeOnTheScreen();
  expect(screen.getByText('Follow')).toBeOnTheScreen();
  act(() => void store.dispatch(followUserThunk.fulfilled(ann, '', { userId: 1, name: 'Ann' })));
  expect(screen.getByText(/^Check back later/)).toBeOnTheScreen();
  expect(screen.queryByText('Follow')).toBeNull();
});

it('lists a member only once if the service returns them twice', async () => {
  responses['get /users/1/friends'] = { body: [bo, cleo, bo] };
  await open('/user/social?userId=1');
  expect(getNames()).toEqual(['Bo', 'Cleo']);
});

it('has no button to follow oneself in the lists of others', async () => {
  responses['get /users/1/friends'] = { body: [member(ME, 'Me'), bo] };
  await open('/user/social?userId=1');
  expect(screen.getAllByText('Follow')).toHaveLength(1);
});

it.each([
  ['', ['&#201;mile Bo', 'bob', 'Rob']],
  ['BO', ['&#201;mile Bo', 'bob']],
  ['é', ['&#201;mile Bo']],
  ['e b', ['&#201;mile Bo']],
  ['bob ', ['bob']],
  ['emile', ['&#201;mile Bo']],
])('finds by %j: %j', (query, found) => {
  const members = ['&#201;mile Bo', 'bob', 'Rob'].map((Name, iUser) => member(iUser, Name));
  expect(filterByName(members, query).map(({ Name }) => Name)).toEqual(found);
});
