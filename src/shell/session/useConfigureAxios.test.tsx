import { renderHook } from '@testing-library/react-native';

import { IntlForTests } from '@/localisation/IntlForTests';
import { track } from '@/analytics/testing/track';
import { apiClient } from '@/api/client/apiClient';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { sendMessage } from '@/store/messages/sendMessage';
import { renewSession, restoreSession } from '@/store/session/sessionLifecycle';
import { loginThunk, logoutThunk } from '@/store/session/sessionThunks';
import { startStore } from '@/store/startStore';
import { store } from '@/store/store';

import { useConfigureAxios } from './useConfigureAxios';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

let renewal: MockResponse;
let now = 0;

/** Signs in, then sends a request whose token the service rejects. */
async function requestWithExpiredToken(refresh_token?: string) {
  const session = { access_token: 'old', refresh_token, expires_at: Date.now() + 1e6 };
  mockApi(() => ({ status: 200, body: session }));
  await store.dispatch(loginThunk({ username: 'ann', password: 'secret' }));
  const requests = mockApi(({ request, headers }) => {
    if (request === 'post /auth/token') return renewal;
    return { status: headers.Authorization === 'Bearer new' ? 200 : 401 };
  });
  const response = await apiClient.get('wines/1');
  return { response, sent: requests.map(({ request }) => request) };
}

beforeAll(async () => {
  startStore();
  await new Promise((resolve) => setTimeout(resolve, 20));
});

beforeEach(() => {
  now += 1e6;
  jest.spyOn(Date, 'now').mockImplementation(() => now);
  jest.spyOn(console, 'warn').mockImplementation();
});

it('renews the session without the member noticing', async () => {
  renderHook(useConfigureAxios, { wrapper: IntlForTests });
  renewal = { status: 200, body: { access_token: 'new', refresh_token: 'r2', expires_at: now + 1e6 } };
  const { response, sent } = await requestWithExpiredToken('r1');
  expect(response.ok).toBe(true);
  expect(sent).toEqual(['get wines/1', 'post /auth/token', 'get wines/1']);
  expect(sendMessage).not.toHaveBeenCalled();
});

it.each([
  ['is rejected', { status: 400, body: { error: 'invalid_grant' } }, 'r1'],
  ['is impossible without a refresh token', {}, undefined],
])('signs out when the renewal %s', async (_, refreshResponse, refreshToken) => {
  renderHook(useConfigureAxios, { wrapper: IntlForTests });
  renewal = refreshResponse;
  const { response, sent } = await requestWithExpiredToken(refreshToken);

  expect(response).toMatchObject({ ok: false, status: null });
  expect(sent).toHaveLength(refreshToken ? 2 : 1);
  expect(store.getState().auth.token).toBeUndefined();
  expect(sendMessage).toHaveBeenCalledWith({ type: 'error', message: 'Please try logging in again.' });
});

it('fails as if offline when the renewal gets a server error, and renews with the next request', async () => {
  renderHook(useConfigureAxios, { wrapper: IntlForTests });
  renewal = { status: 503 };
  expect((await requestWithExpiredToken('r1')).response).toMatchObject({ ok: false, status: null });
  expect(sendMessage).not.toHaveBeenCalled();

  renewal = { status: 200, body: { access_token: 'new', refresh_token: 'r2', expires_at: now + 1e6 } };
  expect((await apiClient.get('wines/1')).ok).toBe(true);
});

it('fails a request when the renewal times out after 30 seconds, but keeps the session', async () => {
  renderHook(useConfigureAxios, { wrapper: IntlForTests });
  renewal = { hangs: true };
  jest.useFakeTimers({ doNotFake: ['Date'] });
  const result = requestWithExpiredToken('r1');
  await jest.advanceTimersByTimeAsync(29_000);
  expect(store.getState().auth.token).toBeDefined();
  await jest.advanceTimersByTimeAsync(2_000);
  jest.useRealTimers();

  expect((await result).response).toMatchObject({ ok: false, status: null });
  expect(store.getState().auth.token).toBeDefined();
});

it('asks to sign in again at most once in 20 seconds', async () => {
  renderHook(useConfigureAxios, { wrapper: IntlForTests });
  renewal = { status: 400 };
  await requestWithExpiredToken('r1');
  now += 5_000;
  await requestWithExpiredToken('r1');
  expect(sendMessage).toHaveBeenCalledTimes(1);
  now += 20_000;
  await requestWithExpiredToken('r1');
  expect(sendMessage).toHaveBeenCalledTimes(2);
  expect(track).toHaveBeenCalledTimes(2);
});

it('tells a member whose clock is ahead to correct it', async () => {
  renderHook(useConfigureAxios, { wrapper: IntlForTests });
  renewal = { status: 200, body: { access_token: 'new', refresh_token: 'r2', expires_at: now - 1 } };
  await requestWithExpiredToken('r1');
  expect(sendMessage).toHaveBeenCalledTimes(1);
  expect(sendMessage).toHaveBeenCalledWith(
    expect.objectContaining({ message: expect.stringMatching(/date and time/) as string }),
  );
});

it.each([
  ['the transition from an earlier session', undefined, 'completed session transition'],
  ['an expired session that could not be renewed', -1, 'Get new access token using refresh token failed'],
])('tracks %s at start', async (_, validFor, event) => {
  renderHook(useConfigureAxios, { wrapper: IntlForTests });
  await store.dispatch(logoutThunk());
  if (validFor) {
    mockApi(() => ({ status: 200, body: { access_token: 'old', refresh_token: 'r1', expires_at: now + 1e5 } }));
    await store.dispatch(loginThunk({ username: 'ann', password: 'secret' }));
    now += 1e6;
  }
  mockApi(() => ({ status: 400 }));
  await restoreSession();
  await renewSession('request');
  expect(jest.mocked(track).mock.calls.map(([name]) => name as string)).toEqual([event]);
  expect(sendMessage).not.toHaveBeenCalled();
});
