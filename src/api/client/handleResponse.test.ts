import { apiClient, provideSession } from './apiClient';
import { disableDeviceId } from '../pushDevice';
import { deleteProfilePhoto, getMyProfile } from '../profile';
import { requestToken } from '../session';
import { mockApi } from '../testing/mockApi';

const errorBody = { error: 'not_found', error_description: 'No such thing' };

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  provideSession(() => ({ id: '1', accessToken: 'access-1' }));
});

afterEach(() => jest.restoreAllMocks());

it('throws the status and body of the response, but not the token', async () => {
  mockApi(() => ({ status: 404, body: errorBody }));

  const failure = await getMyProfile().catch((error: unknown) => error);

  expect(failure).toBeInstanceOf(Error);
  expect(failure).toMatchObject({ status: 404, data: errorBody });
  expect(JSON.stringify([failure, jest.mocked(console.warn).mock.calls])).not.toContain('access-1');
});

it('throws an error without a status when there is no response', async () => {
  mockApi(() => ({}));
  const failure = await getMyProfile().catch((error: unknown) => error);
  expect(failure).toMatchObject({ message: 'Network Error' });
  expect(failure).not.toHaveProperty('status');
});

it.each([
  ['the page of a captive portal', '<!DOCTYPE html><title>Sign in</title>'],
  ['a page that begins with an XML declaration', '<?xml version="1.0"?>\n<!DOCTYPE html><title>Sign in</title>'],
  ['an error', errorBody],
])('throws when %s comes with a success status', async (_, body) => {
  mockApi(() => ({ status: 200, body }));
  await expect(disableDeviceId({ deviceId: 'phone' })).rejects.toThrow();
});

it('succeeds without a body', async () => {
  mockApi(() => ({ status: 204 }));
  await expect(deleteProfilePhoto()).resolves.toBeFalsy();
});

it('sends the current token, unless the request has its own', async () => {
  const requests = mockApi(() => ({ status: 200, body: { iUser: 1 } }));

  await getMyProfile();
  provideSession(() => ({ id: '1', accessToken: 'access-2' }));
  await getMyProfile();
  await disableDeviceId({ deviceId: 'phone' }, { headers: { Authorization: 'Bearer kept' } });

  expect(requests.map(({ headers }) => headers.Authorization)).toEqual([
    'Bearer access-1',
    'Bearer access-2',
    'Bearer kept',
  ]);
  expect(requests[2]).toMatchObject({ request: 'delete /push/device', body: '{"deviceId":"phone"}' });
});

it('requests a token with form data and the device header, but without a bearer token', async () => {
  const requests = mockApi(() => ({ status: 200, body: { access_token: 'a' } }));
  await requestToken('José & co', 'p+w');

  const { request, body, headers, timeout } = requests[0]!;
  expect(request).toBe('post /auth/token');
  expect(timeout).toBe(30_000);
  expect(body).toBe(
    'username=Jos%C3%A9+%26+co&password=p%2Bw&grant_type=password&scope=user%3Aread_write&client_id=quorvel-app',
  );
  expect(headers).toMatchObject({ 'Content-Type': 'application/x-www-form-urlencoded' });
  expect(headers).not.toHaveProperty('Authorization');
  expect(JSON.parse(String(headers.device))).toMatchObject({ os: 'android' });
});

it.each([
  [
    'an invalid username rather than an invalid password',
    { error: 'invalid_grant', error_data: { username: {} } },
    'Invalid username',
  ],
  ['an invalid password', { error: 'invalid_grant' }, 'Invalid password'],
  ['any other error', { error: 'other' }, 'Request failed with status code 400'],
])('reports %s to the sign-in form', async (_, body, message) => {
  mockApi(() => ({ status: 400, body }));
  await expect(requestToken('ann', 'secret')).rejects.toThrow(message);
  expect(console.warn).not.toHaveBeenCalled();
});

it('never throws from a call on the client itself', async () => {
  mockApi(() => ({ status: 500 }));
  await expect(apiClient.get('wines/1')).resolves.toMatchObject({ ok: false, status: 500 });
});
