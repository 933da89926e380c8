import { apiClient } from './client/apiClient';
import { EMAIL_IN_USE, INVALID_EMAIL, NO_USER_WITH_EMAIL, USERNAME_IN_USE } from './client/errorResponses';
import { mockApi } from './testing/mockApi';
import { checkEmailNotInUse, checkUsernameNotInUse, postUsers, sendForgotPasswordEmail, verifyEmail } from './users';

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

const account = {
  fullname: 'Ann Lee',
  email: 'ann@example.com',
  user: 'ann',
  acceptTerms: '1',
  locale: 'fr-FR',
  password: 'secret',
  metadata: { campaign: '', referrer: '', iWine: '' },
} as const;
const usernameError = (msg: string) => ({ error: 'bad_request', error_data: { user: { param: 'user', msg } } });

it.each([
  ['an e-mail address in use', () => checkEmailNotInUse('a@b.com'), { status: 200 }, EMAIL_IN_USE],
  ['a username in use', () => checkUsernameNotInUse('ann'), { status: 200 }, USERNAME_IN_USE],
  ['an e-mail address that could not be checked', () => checkEmailNotInUse('a@b.com'), { status: 404 }, /404/],
  ['a lost connection', () => checkUsernameNotInUse('ann'), {}, 'Network Error'],
  [
    'a username that has been taken since the check',
    () => postUsers(account),
    { status: 400, body: usernameError('This handle is already in use.') },
    USERNAME_IN_USE,
  ],
  [
    'a rejection with a success status',
    () => postUsers(account),
    { status: 200, body: usernameError('This handle is already in use.') },
    USERNAME_IN_USE,
  ],
  [
    'a username rejected for another reason',
    () => postUsers(account),
    { status: 400, body: usernameError('Too rude.') },
    /400/,
  ],
  [
    'an unknown e-mail address',
    () => sendForgotPasswordEmail(account),
    { status: 404, body: { error: 'not_found' } },
    NO_USER_WITH_EMAIL,
  ],
  [
    'an unknown e-mail address with a success status',
    () => sendForgotPasswordEmail(account),
    { status: 200, body: { error: 'not_found' } },
    NO_USER_WITH_EMAIL,
  ],
  [
    'a rejected verification token',
    () => verifyEmail('used'),
    { status: 200, body: { error: 'bad_request' } },
    'Request failed',
  ],
  [
    'a malformed e-mail address',
    () => sendForgotPasswordEmail(account),
    { status: 400, body: { error: 'bad_request' } },
    INVALID_EMAIL,
  ],
  ['a server error', () => sendForgotPasswordEmail(account), { status: 500 }, /500/],
])('fails for %s', async (_, request, response, message) => {
  mockApi(() => response);
  await expect(request()).rejects.toThrow(message);
});

const email = 'ann+wine@example.com';

it.each([
  ['a free e-mail address', () => checkEmailNotInUse(email), { request: 'head /users', query: { email } }],
  ['a free username', () => checkUsernameNotInUse('ann'), { request: 'head /users', query: { username: 'ann' } }],
  [
    'the e-mail address for a password reset',
    () => sendForgotPasswordEmail({ email }),
    { request: 'post /users/password/reset', body: JSON.stringify({ email }) },
  ],
  [
    'the token that verifies an e-mail address',
    () => verifyEmail('proof'),
    { request: 'post /users/email/verification', body: '{"token":"proof"}' },
  ],
])('accepts %s, and sends it unchanged', async (_, request, expected) => {
  const requests = mockApi(() => ({ status: 204 }));
  await request();
  expect(requests).toMatchObject([expected]);
});

it('encodes query params, including spaces', () => {
  const url = apiClient.axiosInstance.getUri({ url: '/search/users', params: { q: 'Ms Pinot+#&é', limit: 50 } });
  expect(url).toMatch(/\/search\/users\?q=Ms%20Pinot%2B%23%26%C3%A9&limit=50$/);
});

it("creates the account in the member's language", async () => {
  const requests = mockApi(() => ({ status: 200, body: { iUser: 7 } }));
  await postUsers(account);
  expect(requests).toMatchObject([{ request: 'post /users', headers: { 'Accept-Language': 'fr-FR' } }]);
});
