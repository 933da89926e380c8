import { apiClient, provideSession, type RequestOptions } from './apiClient';
import { provideRenewal } from './renewOnRejection';
import { mockApi, type SentRequest } from '../testing/mockApi';

const session = { id: 'ann', accessToken: 'old' };
const renew = jest.fn(async () => true);

const isSignedWith = (token: string, { headers }: SentRequest) => headers.Authorization === `Bearer ${token}`;
/** Responds like a service for which the old token has expired. */
const acceptNewToken = (sent: SentRequest) => ({ status: isSignedWith('new', sent) ? 200 : 401 });
const later = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

beforeEach(() => {
  Object.assign(session, { id: 'ann', accessToken: 'old' });
  renew.mockReset().mockImplementation(async () => {
    await later(5);
    session.accessToken = 'new';
    return true;
  });
  provideSession(() => ({ ...session }));
  provideRenewal(renew);
});

const getAll = (count: number) =>
  Promise.all(Array.from({ length: count }, (_, index) => apiClient.get(`wines/${index}`)));

it('renews once for fifty requests, whenever their 401 responses arrive, and retries each once', async () => {
  let arrived = 0;
  const requests = mockApi(async (request) => {
    await later((arrived++ % 10) * 3);
    return acceptNewToken(request);
  });

  const responses = await getAll(50);

  expect(responses.every(({ ok }) => ok)).toBe(true);
  expect(renew).toHaveBeenCalledTimes(1);
  expect(requests).toHaveLength(100);
});

it('queues requests that start during a renewal', async () => {
  const requests = mockApi(acceptNewToken);
  const first = apiClient.get('wines/1');
  await later(2);
  await Promise.all([first, apiClient.get('wines/2')]);
  expect(requests.filter(({ request }) => request === 'get wines/2')).toHaveLength(1);
});

it('renews at most once a minute while new tokens are rejected too, and passes on the 401 responses', async () => {
  mockApi(() => ({ status: 401 }));
  const now = jest.spyOn(Date, 'now').mockReturnValue(1e12);
  const renewals: number[] = [];
  for (const passed of [0, 59_000, 60_000, 119_000]) {
    now.mockReturnValue(1e12 + passed);
    await expect(apiClient.get('wines/1')).resolves.toMatchObject({ ok: false, status: 401 });
    renewals.push(renew.mock.calls.length);
  }
  now.mockRestore();
  expect(renewals).toEqual([1, 1, 2, 2]);
});

it('retries a request whose 401 response arrives after the renewal', async () => {
  mockApi(async (sent) => {
    if (sent.request === 'get wines/slow') await later(30);
    return acceptNewToken(sent);
  });
  const slow = apiClient.get('wines/slow');
  await apiClient.get('wines/1');
  await expect(slow).resolves.toMatchObject({ ok: true });
  expect(renew).toHaveBeenCalledTimes(1);
});

it('fails all requests without a status when the session cannot be renewed', async () => {
  renew.mockImplementation(async () => {
    await later(5);
    return false;
  });
  const requests = mockApi(() => ({ status: 401 }));

  const rejected = getAll(20);
  await later(2);
  const queued = apiClient.get('wines/queued');

  for (const response of [...(await rejected), await queued])
    expect(response).toMatchObject({ ok: false, status: null });
  expect(renew).toHaveBeenCalledTimes(1);
  expect(requests).toHaveLength(20);
});

it.each([
  ['another client error', 403],
  ['a server error', 500],
  ['a lost connection', undefined],
])('passes on %s without a renewal', async (_, status) => {
  mockApi(() => ({ status }));
  await expect(apiClient.get('wines/1')).resolves.toMatchObject({ ok: false, status: status ?? null });
  expect(renew).not.toHaveBeenCalled();
});

it('does not renew for requests with skipAuthRefresh', async () => {
  mockApi(() => ({ status: 401 }));
  const exempted: RequestOptions = { skipAuthRefresh: true };
  await expect(apiClient.get('wines/1', {}, exempted)).resolves.toMatchObject({ status: 401 });
  expect(renew).not.toHaveBeenCalled();
});

it("never retries a member's request as the next member", async () => {
  const requests = mockApi((request) => {
    Object.assign(session, { id: 'bob', accessToken: 'new' });
    return acceptNewToken(request);
  });
  await expect(apiClient.post('wines/1/notes', { text: 'by Ann' })).resolves.toMatchObject({ ok: false, status: null });
  expect(requests).toHaveLength(1);
  expect(renew).not.toHaveBeenCalled();
});

it('never sends requests that wait for a renewal as the next member', async () => {
  renew.mockImplementation(async () => {
    await later(5);
    Object.assign(session, { id: 'bob', accessToken: 'new' });
    return true;
  });
  const requests = mockApi(acceptNewToken);
  const rejected = apiClient.get('wines/1');
  await later(2);
  const queued = apiClient.post('wines/1/notes', { text: 'by Ann' });
  for (const response of [await rejected, await queued]) expect(response).toMatchObject({ ok: false, status: null });
  expect(requests).toHaveLength(1);
});
