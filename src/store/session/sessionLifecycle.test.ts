import { INVALID_PASSWORD, INVALID_USERNAME } from '@/api/client/errorResponses';
import { respondManually, mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { secureStore } from '@/platform/storage/secureStore';
import { startStore } from '@/store/startStore';
import { listeners, store } from '@/store/store';

import { isSignedIn } from './isSignedIn';
import {
  CLOCK_IS_WRONG,
  renewSession,
  sessionEnded,
  restoreSession,
  signIn,
  type SessionEnd,
} from './sessionLifecycle';
import { logoutThunk } from './sessionThunks';

jest.mock('@/platform/storage/nativeStorage', () => ({
  nativeStorage: { get: async () => null, remove: async () => {} },
}));
jest.mock('@/platform/storage/secureStore', () => ({
  secureStore: { read: jest.fn(async () => null), write: jest.fn(async () => {}), watch: () => {} },
}));

const hour = 3_600_000;
const credentials = { username: 'ann', password: 'secret' };

const token = (access_token: string, validFor = hour): MockResponse => ({
  status: 200,
  body: { access_token, refresh_token: 'refresh', expires_at: Date.now() + validFor },
});
const isRenewal = ({ body }: SentRequest) => String(body).includes('grant_type=refresh_token');
const getToken = () => store.getState().auth.token?.access_token;

const ends: SessionEnd[] = [];
/** Whether the member still counted as signed in when `sessionEnded` was dispatched. */
let wasSignedIn: boolean;

async function startExpiredSession() {
  mockApi(() => token('old', 60_000));
  await signIn(credentials);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + hour);
}

beforeAll(async () => {
  startStore();
  await new Promise((resolve) => setTimeout(resolve, 20));
  listeners.startListening({
    actionCreator: sessionEnded,
    effect({ payload }) {
      ends.push(payload);
      wasSignedIn = getToken() !== undefined;
    },
  });
});

beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await store.dispatch(logoutThunk());
  ends.length = 0;
});

afterEach(() => jest.restoreAllMocks());

const rejected = { error: 'invalid_grant', error_description: 'Gone' };
const atStart: SessionEnd = { trigger: 'start', isClockWrong: false };

/** The last column is the name of the remaining token, or the reported end of the session. */
it.each<[string, () => MockResponse, string | SessionEnd]>([
  ['continues with a new token', () => token('new'), 'new'],
  ['ends when the service rejects it', () => ({ status: 400 }), atStart],
  ['ends when the service rejects it with a 403', () => ({ status: 403, body: rejected }), atStart],
  ['ends when a rejection has a success status', () => ({ status: 200, body: { error_description: 'Gone' } }), atStart],
  ['ends when the new token has already expired', () => token('new', -hour), { ...atStart, isClockWrong: true }],
  ['is kept without a response', () => ({}), 'old'],
  ['is kept when the response is empty', () => ({ status: 200 }), 'old'],
  ['is kept when the new token is incomplete', () => ({ status: 200, body: { access_token: 'new' } }), 'old'],
  ['is kept when a captive portal responds', () => ({ status: 200, body: '<html>Sign in</html>' }), 'old'],
  ['is kept when a captive portal rejects the request', () => ({ status: 401, body: '<!DOCTYPE html>Sign in' }), 'old'],
  ['is kept when the service is overloaded', () => ({ status: 503, body: rejected }), 'old'],
  ['is kept when the service limits requests', () => ({ status: 429, body: rejected }), 'old'],
])('an expired session %s, after one request', async (_, handler, outcome) => {
  await startExpiredSession();
  const requests = mockApi(handler);
  // The start and rejected requests may all trigger a renewal.
  await restoreSession();
  const isRenewed = outcome === 'new';
  expect(await Promise.all([renewSession('request'), renewSession('request')])).toEqual([isRenewed, isRenewed]);

  const hasEnded = typeof outcome === 'object';
  expect(getToken()).toBe(hasEnded ? undefined : outcome);
  expect(requests).toHaveLength(1);
  expect(ends).toEqual(hasEnded ? [outcome] : []);
  if (hasEnded) expect(wasSignedIn).toBe(false);
});

it('shows the app to a member while the session is being renewed', async () => {
  await startExpiredSession();
  const respond = respondManually();
  await restoreSession();
  expect(isSignedIn(store.getState().auth.token)).toBe(true);
  const renewal = renewSession('request');
  await respond(0, token('new'));
  expect(await renewal).toBe(true);
});

it('keeps the refresh token when the service returns no new one', async () => {
  await startExpiredSession();
  mockApi(() => ({ status: 200, body: { access_token: 'new', expires_at: Date.now() + hour } }));
  await restoreSession();
  expect(await renewSession('request')).toBe(true);
  expect(store.getState().auth.token).toMatchObject({ access_token: 'new', refresh_token: 'refresh' });
});

it('ends an expired session without a refresh token before the app shows', async () => {
  mockApi(() => ({ status: 200, body: { access_token: 'old', expires_at: Date.now() + 60_000 + hour } }));
  await signIn(credentials);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * hour);
  const requests = mockApi(() => token('new'));
  await restoreSession();
  expect(getToken()).toBeUndefined();
  expect(requests).toEqual([]);
});

it('sends no request at start without a session or with a valid one', async () => {
  const requests = mockApi(() => token('old'));
  await restoreSession();
  expect(requests).toEqual([]);
  await signIn(credentials);
  await restoreSession();
  expect(requests).toHaveLength(1);
});

it.each<[string, MockResponse, number, number]>([
  ['the renewal succeeds first', token('renewed'), 0, 25],
  ['the renewal succeeds last', token('renewed'), 25, 0],
  ['the renewal is rejected first', { status: 400 }, 0, 25],
  ['the renewal is rejected last', { status: 400 }, 25, 0],
])('a sign-in during a renewal keeps its session when %s', async (_, response, renewalTakes, signInTakes) => {
  await startExpiredSession();
  mockApi(async (request) => {
    await new Promise((resolve) => setTimeout(resolve, isRenewal(request) ? renewalTakes : signInTakes));
    return isRenewal(request) ? response : token('signed in');
  });
  await Promise.all([renewSession('start'), signIn(credentials)]);
  expect(getToken()).toBe('signed in');
});

it('adopts a token that another tab has renewed, and requests none', async () => {
  await startExpiredSession();
  const requests = mockApi(() => ({ status: 400 }));
  const stored = { token: { access_token: 'of the other tab', expires_at: Date.now() + hour } };
  jest.mocked(secureStore.read).mockResolvedValueOnce(JSON.stringify(stored));
  expect(await renewSession('request')).toBe(true);
  expect(getToken()).toBe('of the other tab');
  expect(requests).toEqual([]);
});

it('reports no ended session when the member signs out during a renewal', async () => {
  await startExpiredSession();
  mockApi(() => ({ status: 400 }));
  const renewal = renewSession('request');
  await store.dispatch(logoutThunk());
  expect(await renewal).toBe(false);
  expect(ends).toEqual([]);
});

it.each([
  ['an unknown name', { error_data: { username: {} }, error_description: 'Unknown' }, INVALID_USERNAME],
  ['a wrong password', { error: 'invalid_grant', error_description: 'Wrong' }, INVALID_PASSWORD],
  ['another reason', { error_description: 'Locked' }, 'Sign-in refused'],
])('a sign-in fails for %s, even if the rejection has a success status', async (_, body, message) => {
  mockApi(() => ({ status: 200, body }));
  await expect(signIn(credentials)).rejects.toThrow(message);
});

it('a sign-in on a device whose clock is ahead fails, and reports why', async () => {
  mockApi(() => token('new', -hour));
  await expect(signIn(credentials)).rejects.toThrow(CLOCK_IS_WRONG);
  expect(ends).toEqual([{ trigger: 'signIn', isClockWrong: true }]);
  expect(getToken()).toBeUndefined();
});

it('stores the session before the sign-in resolves', async () => {
  mockApi(() => token('new'));
  await signIn(credentials);
  expect(jest.mocked(secureStore.write).mock.lastCall?.[1]).toContain('"access_token":"new"');
});
