import { combineReducers, configureStore, createAsyncThunk, type Action, type Middleware } from '@reduxjs/toolkit';

import type { AuthToken } from '@/api/records/session';
import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { sentRecords } from '@/platform/reports/sentRecords';
import { nativeStorage } from '@/platform/storage/nativeStorage';
import { addQueueItem } from '@/store/actionQueue/actionQueueSlice';
import { createAddItem } from '@/store/actionQueue/testing/testQueueItems';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { manuallyUpdateMyProfile } from '@/store/members/usersSlice';
import { setPushNotificationDeviceToken } from '@/store/preferences/preferencesSlice';
import { startStore } from '@/store/startStore';
import { store } from '@/store/store';

import { resetOnMemberChange, resetOnSignOut, watchMemberSession } from './memberSession';
import { restoreSession } from './sessionLifecycle';
import { checkTransitionTokenThunk, loginThunk, logoutThunk, refreshAuthTokenThunk } from './sessionThunks';

jest.mock('@/platform/storage/nativeStorage', () => ({ nativeStorage: { get: jest.fn(), remove: jest.fn() } }));

const ann = { iUser: 1, Name: 'Ann', Email: 'ann@example.org', Preferences: { PriceDisplay: 10 } };
const bob = { iUser: 2, Name: 'Bob', Email: 'bob@example.org', Preferences: { PriceDisplay: 10 } };
const tokens = { access_token: 'access', refresh_token: 'refresh', expires_at: Date.now() + 1e6 };

let profile = ann;
let tokenResponse: MockResponse;

const handler = ({ request }: SentRequest): MockResponse => {
  if (request === 'post /auth/token') return tokenResponse;
  return { status: 200, body: request === 'get /my/profile' ? profile : undefined };
};

const signIn = async (username: string, member = ann) => {
  profile = member;
  await store.dispatch(loginThunk({ username, password: 'secret' }));
  await store.dispatch(fetchMyProfileThunk());
};
const queueLength = () => store.getState().actionQueue.queue.ids.length;

beforeAll(async () => {
  startStore();
  await new Promise((resolve) => setTimeout(resolve, 20));
});

beforeEach(async () => {
  tokenResponse = { status: 200, body: tokens };
  mockApi(handler);
  await signIn('ann');
  store.dispatch(addQueueItem(createAddItem({ queueItemId: `${Math.random()}` })));
});

it('resets the slices at sign-out, before the device is unregistered with the old token', async () => {
  store.dispatch(setPushNotificationDeviceToken('phone'));
  const signedInWhenAsked: boolean[] = [];
  const requests = mockApi((request) => {
    signedInWhenAsked.push(store.getState().auth.token !== undefined);
    return handler(request);
  });

  await store.dispatch(logoutThunk());
  expect(store.getState().users.myProfile.Name).toBe('');
  await new Promise((resolve) => setTimeout(resolve, 5));

  expect(requests).toMatchObject([
    { request: 'delete /push/device', body: '{"deviceId":"phone"}', headers: { Authorization: 'Bearer access' } },
  ]);
  expect(signedInWhenAsked).toEqual([false]);
  expect(queueLength()).toBeGreaterThan(0);
});

it('reports a device that could not be unregistered, without its token', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  store.dispatch(setPushNotificationDeviceToken('phone-secret'));
  mockApi(() => ({ status: 500 }));
  await store.dispatch(logoutThunk());
  await new Promise((resolve) => setTimeout(resolve, 5));

  const reports = JSON.stringify(sentRecords);
  expect(reports).toContain('Failed to disable device token on logout');
  expect(reports).not.toMatch(/phone-secret|Bearer/);
});

it('ignores responses that arrive after the sign-out', async () => {
  const late = [store.dispatch(fetchMyProfileThunk()), store.dispatch(refreshAuthTokenThunk())];
  await store.dispatch(logoutThunk());
  await Promise.all(late);

  const { auth, users, preferences } = store.getState();
  expect(auth.token).toBeUndefined();
  expect(users.myProfile.iUser).toBeUndefined();
  expect(preferences.displayPreferences.cellarPriceDisplayMode).toBeUndefined();
});

it('applies a submission that ends after the sign-out to the queue, unless another member has signed in', async () => {
  const { middleware } = watchMemberSession();
  const submit = createAsyncThunk('submit', (done: Promise<void>) => done);
  const count = (state = 0, action: Action) => (submit.fulfilled.match(action) ? state + 1 : state);
  const small = configureStore({
    reducer: combineReducers({ queue: resetOnMemberChange(count), cellar: resetOnSignOut(count) }),
    middleware: (defaults) => defaults({ serializableCheck: false }).concat(middleware as Middleware),
  });
  const credentials = { username: 'bob', password: 'secret' };
  const submitAcross = async (...ends: Action[]) => {
    let finish = () => {};
    const submitted = small.dispatch(submit(new Promise((resolve) => (finish = resolve))));
    ends.forEach(small.dispatch);
    finish();
    await submitted;
    return small.getState();
  };

  expect(await submitAcross(logoutThunk.fulfilled(undefined, '1'))).toEqual({ queue: 1, cellar: 0 });
  const signIn = loginThunk.fulfilled(tokens as AuthToken, '2', credentials);
  expect(await submitAcross(logoutThunk.fulfilled(undefined, '3'), signIn)).toEqual({ queue: 0, cellar: 0 });
});

it.each([
  [' ANN ', ann, 'keeps'],
  ['ann@EXAMPLE.org', ann, 'keeps'],
  ['bob', bob, 'empties'],
  // Two members may share an e-mail address; the profile tells them apart.
  ['ann@example.org', bob, 'empties'],
])('a sign-in as %s (%o) %s the queue', async (username, member, outcome) => {
  await store.dispatch(logoutThunk());
  await signIn(username, member);
  expect(queueLength() > 0).toBe(outcome === 'keeps');
});

it('recognizes a member by an e-mail address that was changed just before the sign-out', async () => {
  store.dispatch(manuallyUpdateMyProfile({ Email: 'new@example.org' }));
  await store.dispatch(logoutThunk());
  await signIn('new@example.org', { ...ann, Email: 'new@example.org' });
  expect(queueLength()).toBeGreaterThan(0);
});

it('ends the session of the previous member when another one signs in', async () => {
  expect(store.getState().preferences.displayPreferences.cellarPriceDisplayMode).toBeDefined();
  const late = store.dispatch(fetchMyProfileThunk());
  await store.dispatch(loginThunk({ username: 'bob', password: 'secret' }));
  await late;

  const { auth, users, preferences } = store.getState();
  expect(auth.token).toBeDefined();
  expect(users.myProfile.iUser).toBeUndefined();
  expect(preferences.displayPreferences.cellarPriceDisplayMode).toBeUndefined();
});

it('keeps the queue when a sign-in is rejected or the session is renewed', async () => {
  await store.dispatch(refreshAuthTokenThunk());
  await store.dispatch(logoutThunk());
  tokenResponse = { status: 400, body: { error: 'invalid_grant' } };
  await store.dispatch(loginThunk({ username: 'bob', password: 'wrong' }));
  expect(queueLength()).toBeGreaterThan(0);
});

it('adopts the session of an earlier installation as a new one, once the service responds', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await store.dispatch(logoutThunk());
  jest.mocked(nativeStorage.get).mockResolvedValue('{"refresh_token":"handed over"}');
  jest.mocked(nativeStorage.remove).mockClear();
  mockApi(() => ({}));
  await restoreSession();
  expect(nativeStorage.remove).not.toHaveBeenCalled();
  const requests = mockApi(handler);

  await restoreSession();

  expect(requests[0]!.body).toBe('refresh_token=handed+over&grant_type=refresh_token&client_id=quorvel-app');
  expect(nativeStorage.remove).toHaveBeenCalledWith('transition_token');
  expect(store.getState().auth.token).toBeDefined();
  expect(queueLength()).toBe(0);
});

it('forgets the session of an earlier installation at sign-out', async () => {
  jest.mocked(nativeStorage.remove).mockClear();
  await store.dispatch(logoutThunk());
  expect(nativeStorage.remove).toHaveBeenCalledWith('transition_token');
});

it('leaves an unreadable session of an earlier installation for the next start', async () => {
  jest.mocked(nativeStorage.remove).mockClear();
  jest.mocked(nativeStorage.get).mockResolvedValue('{"refresh');
  const outcome = await store.dispatch(checkTransitionTokenThunk());
  expect(checkTransitionTokenThunk.rejected.match(outcome)).toBe(true);
  expect(nativeStorage.remove).not.toHaveBeenCalled();
});
