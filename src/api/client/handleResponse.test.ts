import { apiClient, provideSession } from './apiClient';
import { disableDeviceId } from '../pushDevice';
import { deleteProfilePhoto, getMyProfile } from '../profile';
import { requestToken } from '../session';
import { answerRequests } from '../testing/answerRequests';

const refusal = { error: 'not_found', error_description: 'No such thing' };

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  provideSession(() => ({ id: '1', accessToken: 'access-1' }));
});

afterEach(() => jest.restoreAllMocks());

it('fails with the status and body of the refusal and nothing that was sent', async () => {
  answerRequests(() => ({ status: 404, body: refusal }));

  const failure = await getMyProfile().catch((error: unknown) => error);

  expect(failure).toBeInstanceOf(Error);
  expect(failure).toMatchObject({ status: 404, data: refusal });
  expect(JSON.stringify([failure, jest.mocked(console.warn).mock.calls])).not.toContain('access-1');
});

it('fails without a status when no answer comes', async () => {
  answerRequests(() => ({}));
  const failure = await getMyProfile().catch((error: unknown) => error);
  expect(failure).toMatchObject({ message: 'Network Error' });
  expect(failure).not.toHaveProperty('status');
});

it.each([
  ['a page of the network', '<!DOCTYPE html><title>Sign in</title>'],
  ['a refusal', refusal],
])('fails when %s comes as a success', async (_, body) => {
  answerRequests(() => ({ status: 200, body }));
  await expect(getMyProfile()).rejects.toThrow();
});

it('succeeds without a body', async () => {
  answerRequests(() => ({ status: 204 }));
  await expect(deleteProfilePhoto()).resolves.toBeFalsy();
});

it('signs requests with the token of the moment, but leaves a given signature alone', async () => {
  const sent = answerRequests(() => ({ status: 200, body: { iUser: 1 } }));

  await getMyProfile();
  provideSession(() => ({ id: '1', accessToken: 'access-2' }));
  await getMyProfile();
  await disableDeviceId({ deviceId: 'phone' }, { headers: { Authorization: 'Bearer kept' } });

  expect(sent.map(({ headers }) => headers.Authorization)).toEqual([
    'Bearer access-1',
    'Bearer access-2',
    'Bearer kept',
  ]);
  expect(sent[2]).toMatchObject({ request: 'delete /push/device', body: '{"deviceId":"phone"}' });
});

it('asks for a token with a form, the device and no signature', async () => {
  const sent = answerRequests(() => ({ status: 200, body: { access_token: 'a' } }));
  await requestToken('José & co', 'p+w');

  const { request, body, headers, timeout } = sent[0]!;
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
    'a refused name, whatever else is refused',
    { error: 'invalid_grant', error_data: { username: {} } },
    'Invalid username',
  ],
  ['a refused password', { error: 'invalid_grant' }, 'Invalid password'],
  ['anything else', { error: 'other' }, 'Request failed with status code 400'],
])('tells the sign-in form about %s', async (_, body, message) => {
  answerRequests(() => ({ status: 400, body }));
  await expect(requestToken('ann', 'secret')).rejects.toThrow(message);
  expect(console.warn).not.toHaveBeenCalled();
});

it('never throws from a call on the client itself', async () => {
  answerRequests(() => ({ status: 500 }));
  await expect(apiClient.get('wines/1')).resolves.toMatchObject({ ok: false, status: 500 });
});
