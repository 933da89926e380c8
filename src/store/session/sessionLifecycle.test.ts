import { INVALID_PASSWORD, INVALID_USERNAME } from '@/api/client/refusals';
import { respondManually, answerRequests, type Answer, type SentRequest } from '@/api/testing/answerRequests';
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

const token = (access_token: string, validFor = hour): Answer => ({
  status: 200,
  body: { access_token, refresh_token: 'refresh', expires_at: Date.now() + validFor },
});
const isRenewal = ({ body }: SentRequest) => String(body).includes('grant_type=refresh_token');
const getToken = () => store.getState().auth.token?.access_token;

const ends: SessionEnd[] = [];
/** Whether the member still counted as signed in when `sessionEnded` was dispatched. */
let wasSignedIn: boolean;

async function beginExpired() {
  answerRequests(() => token('old', 60_000));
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

const refused = { error: 'invalid_grant', error_description: 'Gone' };
const atStart: SessionEnd = { occasion: 'start', isClockWrong: false };

/** The last column is the name of the remaining token, or the reported end of the session. */
it.each<[string, () => Answer, string | SessionEnd]>([
  ['continues with a new token', () => token('new'), 'new'],
  ['ends when the service refuses', () => ({ status: 400 }), atStart],
  ['ends when the service refuses with a 403', () => ({ status: 403, body: refused }), atStart],
  ['ends when a refusal has a success status', () => ({ status: 200, body: { error_description: 'Gone' } }), atStart],
  ['ends when the new token has already expired', () => token('new', -hour), { ...atStart, isClockWrong: true }],
  ['is kept without a response', () => ({}), 'old'],
  ['is kept when the response is empty', () => ({ status: 200 }), 'old'],
  ['is kept when the new token is incomplete', () => ({ status: 200, body: { access_token: 'new' } }), 'old'],
  ['is kept when a captive portal responds', () => ({ status: 200, body: '<html>Sign in</html>' }), 'old'],
  ['is kept when a captive portal refuses', () => ({ status: 401, body: '<!DOCTYPE html>Sign in' }), 'old'],
  ['is kept when the service is overloaded', () => ({ status: 503, body: refused }), 'old'],
  ['is kept when the service limits requests', () => ({ status: 429, body: refused }), 'old'],
])('an expired session %s, after one request', async (_, answer, outcome) => {
  await beginExpired();
  const sent = answerRequests(answer);
  // The start and refused requests may all trigger a renewal.
  await restoreSession();
  const isRenewed = outcome === 'new';
  expect(await Promise.all([renewSession('request'), renewSession('request')])).toEqual([isRenewed, isRenewed]);

  const hasEnded = typeof outcome === 'object';
  expect(getToken()).toBe(hasEnded ? undefined : outcome);
  expect(sent).toHaveLength(1);
  expect(ends).toEqual(hasEnded ? [outcome] : []);
  if (hasEnded) expect(wasSignedIn).toBe(false);
});

it('shows the app to a member while the session is being renewed', async () => {
  await beginExpired();
  const answer = respondManually();
  await restoreSession();
  expect(isSignedIn(store.getState().auth.token)).toBe(true);
  const renewal = renewSession('request');
  await answer(0, token('new'));
  expect(await renewal).toBe(true);
});

it('keeps the refresh token when the service returns no new one', async () => {
  await beginExpired();
  answerRequests(() => ({ status: 200, body: { access_token: 'new', expires_at: Date.now() + hour } }));
  await restoreSession();
  expect(await renewSession('request')).toBe(true);
  expect(store.getState().auth.token).toMatchObject({ access_token: 'new', refresh_token: 'refresh' });
});

it('ends an expired session without a refresh token before the app shows', async () => {
  answerRequests(() => ({ status: 200, body: { access_token: 'old', expires_at: Date.now() + 60_000 + hour } }));
  await signIn(credentials);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * hour);
  const sent = answerRequests(() => token('new'));
  await restoreSession();
  expect(getToken()).toBeUndefined();
  expect(sent).toEqual([]);
});

it('sends no request at start without a session or with a valid one', async () => {
  const sent = answerRequests(() => token('old'));
  await restoreSession();
  expect(sent).toEqual([]);
  await signIn(credentials);
  await restoreSession();
  expect(sent).toHaveLength(1);
});

it.each<[string, Answer, number, number]>([
  ['the renewal succeeds first', token('renewed'), 0, 25],
  ['the renewal succeeds last', token('renewed'), 25, 0],
  ['the renewal is refused first', { status: 400 }, 0, 25],
  ['the renewal is refused last', { status: 400 }, 25, 0],
])('a sign-in during a renewal keeps its session when %s', async (_, answer, renewalTakes, signInTakes) => {
  await beginExpired();
  answerRequests(async (request) => {
    await new Promise((resolve) => setTimeout(resolve, isRenewal(request) ? renewalTakes : signInTakes));
    return isRenewal(request) ? answer : token('signed in');
  });
  await Promise.all([renewSession('start'), signIn(credentials)]);
  expect(getToken()).toBe('signed in');
});

it('adopts a token that another tab has renewed, and requests none', async () => {
  await beginExpired();
  const sent = answerRequests(() => ({ status: 400 }));
  const stored = { token: { access_token: 'of the other tab', expires_at: Date.now() + hour } };
  jest.mocked(secureStore.read).mockResolvedValueOnce(JSON.stringify(stored));
  expect(await renewSession('request')).toBe(true);
  expect(getToken()).toBe('of the other tab');
  expect(sent).toEqual([]);
});

it('reports no ended session when the member signs out during a renewal', async () => {
  await beginExpired();
  answerRequests(() => ({ status: 400 }));
  const renewal = renewSession('request');
  await store.dispatch(logoutThunk());
  expect(await renewal).toBe(false);
  expect(ends).toEqual([]);
});

it.each([
  ['an unknown name', { error_data: { username: {} }, error_description: 'Unknown' }, INVALID_USERNAME],
  ['a wrong password', { error: 'invalid_grant', error_description: 'Wrong' }, INVALID_PASSWORD],
  ['another reason', { error_description: 'Locked' }, 'Sign-in refused'],
])('a sign-in fails for %s, even if the refusal has a success status', async (_, body, message) => {
  answerRequests(() => ({ status: 200, body }));
  await expect(signIn(credentials)).rejects.toThrow(message);
});

it('a sign-in on a device whose clock is ahead fails, and reports why', async () => {
  answerRequests(() => token('new', -hour));
  await expect(signIn(credentials)).rejects.toThrow(CLOCK_IS_WRONG);
  expect(ends).toEqual([{ occasion: 'signIn', isClockWrong: true }]);
  expect(getToken()).toBeUndefined();
});

it('stores the session before the sign-in resolves', async () => {
  answerRequests(() => token('new'));
  await signIn(credentials);
  expect(jest.mocked(secureStore.write).mock.lastCall?.[1]).toContain('"access_token":"new"');
});
