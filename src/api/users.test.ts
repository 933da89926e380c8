import { apiClient } from './client/apiClient';
import { EMAIL_IN_USE, INVALID_EMAIL, NO_USER_WITH_EMAIL, USERNAME_IN_USE } from './client/refusals';
import { answerRequests } from './testing/answerRequests';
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
const refusedName = (msg: string) => ({ error: 'bad_request', error_data: { user: { param: 'user', msg } } });

it.each([
  ['a taken address', () => checkEmailNotInUse('a@b.com'), { status: 200 }, EMAIL_IN_USE],
  ['a taken name', () => checkUsernameNotInUse('ann'), { status: 200 }, USERNAME_IN_USE],
  ['an address that could not be checked', () => checkEmailNotInUse('a@b.com'), { status: 404 }, /404/],
  ['a lost connection', () => checkUsernameNotInUse('ann'), {}, 'Network Error'],
  [
    'a name that was taken meanwhile',
    () => postUsers(account),
    { status: 400, body: refusedName('This handle is already in use.') },
    USERNAME_IN_USE,
  ],
  [
    'a refusal that calls itself a success',
    () => postUsers(account),
    { status: 200, body: refusedName('This handle is already in use.') },
    USERNAME_IN_USE,
  ],
  ['another refused name', () => postUsers(account), { status: 400, body: refusedName('Too rude.') }, /400/],
  [
    'an unknown address',
    () => sendForgotPasswordEmail(account),
    { status: 404, body: { error: 'not_found' } },
    NO_USER_WITH_EMAIL,
  ],
  [
    'an unknown address that is told of as a success',
    () => sendForgotPasswordEmail(account),
    { status: 200, body: { error: 'not_found' } },
    NO_USER_WITH_EMAIL,
  ],
  ['a refused proof', () => verifyEmail('used'), { status: 200, body: { error: 'bad_request' } }, 'Request failed'],
  [
    'a malformed address',
    () => sendForgotPasswordEmail(account),
    { status: 400, body: { error: 'bad_request' } },
    INVALID_EMAIL,
  ],
  ['a broken service', () => sendForgotPasswordEmail(account), { status: 500 }, /500/],
])('fails for %s', async (_, request, answer, message) => {
  answerRequests(() => answer);
  await expect(request()).rejects.toThrow(message);
});

const typed = 'ann+wine@example.com';

it.each([
  ['a free address', () => checkEmailNotInUse(typed), { request: 'head /users', query: { email: typed } }],
  ['a free name', () => checkUsernameNotInUse('ann'), { request: 'head /users', query: { username: 'ann' } }],
  [
    'the address of a forgotten password',
    () => sendForgotPasswordEmail({ email: typed }),
    { request: 'post /users/password/reset', body: JSON.stringify({ email: typed }) },
  ],
  [
    'the proof of an address',
    () => verifyEmail('proof'),
    { request: 'post /users/email/verification', body: '{"token":"proof"}' },
  ],
])('passes %s, and sends it as it was typed', async (_, request, expected) => {
  const sent = answerRequests(() => ({ status: 204 }));
  await request();
  expect(sent).toMatchObject([expected]);
});

it('encodes what is asked for, blanks included', () => {
  const address = apiClient.axiosInstance.getUri({ url: '/search/users', params: { q: 'Ms Pinot+#&é', limit: 50 } });
  expect(address).toMatch(/\/search\/users\?q=Ms%20Pinot%2B%23%26%C3%A9&limit=50$/);
});

it('creates the account in the language of the member', async () => {
  const sent = answerRequests(() => ({ status: 200, body: { iUser: 7 } }));
  await postUsers(account);
  expect(sent).toMatchObject([{ request: 'post /users', headers: { 'Accept-Language': 'fr-FR' } }]);
});
