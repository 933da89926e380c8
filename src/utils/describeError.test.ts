import { describeError } from './describeError';

const request = {
  method: 'post',
  url: 'https://api.example/auth/token?token=SECRET',
  data: 'password=SECRET',
  headers: { Authorization: 'Bearer SECRET' },
};
const errorBody = { error: 'invalid_grant', error_description: 'SECRET', error_data: { password: 'SECRET' } };
const transportError = Object.assign(new Error('Request failed with status code 400'), {
  config: request,
  response: { status: 400, data: errorBody, config: request, headers: { cookie: 'SECRET' } },
});
const expected = {
  name: 'Error',
  message: 'Request failed with status code 400',
  status: 400,
  method: 'POST',
  path: '/auth/token',
  error: 'invalid_grant',
};

it.each([
  ['the error of a request', transportError],
  ['the error of an API function', Object.assign(transportError, { status: 400, data: errorBody })],
  ['a failed response', { ok: false, status: 400, data: errorBody, config: request, originalError: transportError }],
])('describes %s without secrets', (_, failure) => {
  expect(describeError(failure)).toEqual(expected);
});

it('omits status and error code without a response', () => {
  const failure = { ok: false, problem: 'TIMEOUT_ERROR', config: { method: 'get', url: 'wines?q=SECRET' } };
  expect(describeError(failure)).toEqual({ name: 'Error', message: 'TIMEOUT_ERROR', method: 'GET', path: 'wines' });
});

it('removes URL parameters and quoted responses from messages', () => {
  expect(describeError(new Error('Cannot open https://web.example/sso?token=SECRET now')).message).toBe(
    'Cannot open https://web.example/sso now',
  );
  expect(describeError(new SyntaxError('Unexpected token \'S\', "SECRET" is not valid JSON')).message).not.toContain(
    'SECRET',
  );
});

it.each([
  ['a text', 'gone', 'gone'],
  ['nothing', undefined, 'Unknown failure'],
  ['null', null, 'Unknown failure'],
  ['a number', 7, 'Unknown failure'],
  [
    'an object whose getters throw',
    new Proxy(
      {},
      {
        get: () => {
          throw new Error('no');
        },
      },
    ),
    'Unknown failure',
  ],
])('copes with %s', (_, failure, message) => {
  expect(describeError(failure)).toEqual({ name: 'Error', message });
});
