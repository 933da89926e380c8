import { apiClient, provideSession, type RequestOptions } from './apiClient';
import { provideRenewal } from './renewOnRejection';
import { answerRequests, type SentRequest } from '../testing/answerRequests';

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

it('renews once for fifty requests, whenever their refusals arrive, and sends each once more', async () => {
  let arrived = 0;
  const sent = answerRequests(async (request) => {
    await later((arrived++ % 10) * 3);
    return acceptNewToken(request);
  });

  const answers = await getAll(50);

  expect(answers.every(({ ok }) => ok)).toBe(true);
  expect(renew).toHaveBeenCalledTimes(1);
  expect(sent).toHaveLength(100);
});

it('holds back requests that start during a renewal', async () => {
  const sent = answerRequests(acceptNewToken);
  const first = apiClient.get('wines/1');
  await later(2);
  await Promise.all([first, apiClient.get('wines/2')]);
  expect(sent.filter(({ request }) => request === 'get wines/2')).toHaveLength(1);
});

it('renews once a minute while the service refuses new tokens too, and hands the refusals to their callers', async () => {
  answerRequests(() => ({ status: 401 }));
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

it('sends a request again whose old token is refused only after the renewal', async () => {
  answerRequests(async (sent) => {
    if (sent.request === 'get wines/slow') await later(30);
    return acceptNewToken(sent);
  });
  const slow = apiClient.get('wines/slow');
  await apiClient.get('wines/1');
  await expect(slow).resolves.toMatchObject({ ok: true });
  expect(renew).toHaveBeenCalledTimes(1);
});

it('ends every request without a status when the session cannot be renewed', async () => {
  renew.mockImplementation(async () => {
    await later(5);
    return false;
  });
  const sent = answerRequests(() => ({ status: 401 }));

  const refused = getAll(20);
  await later(2);
  const held = apiClient.get('wines/held');

  for (const answer of [...(await refused), await held]) expect(answer).toMatchObject({ ok: false, status: null });
  expect(renew).toHaveBeenCalledTimes(1);
  expect(sent).toHaveLength(20);
});

it.each([
  ['a refusal of another kind', 403],
  ['a fault of the service', 500],
  ['no answer', undefined],
])('passes on %s', async (_, status) => {
  answerRequests(() => ({ status }));
  await expect(apiClient.get('wines/1')).resolves.toMatchObject({ ok: false, status: status ?? null });
  expect(renew).not.toHaveBeenCalled();
});

it('leaves exempted requests alone', async () => {
  answerRequests(() => ({ status: 401 }));
  const exempted: RequestOptions = { skipAuthRefresh: true };
  await expect(apiClient.get('wines/1', {}, exempted)).resolves.toMatchObject({ status: 401 });
  expect(renew).not.toHaveBeenCalled();
});

it("never sends a member's request again in the name of the next one", async () => {
  const sent = answerRequests((request) => {
    Object.assign(session, { id: 'bob', accessToken: 'new' });
    return acceptNewToken(request);
  });
  await expect(apiClient.post('wines/1/notes', { text: 'by Ann' })).resolves.toMatchObject({ ok: false, status: null });
  expect(sent).toHaveLength(1);
  expect(renew).not.toHaveBeenCalled();
});

it('never sends in the name of the next member what waits for a renewal', async () => {
  renew.mockImplementation(async () => {
    await later(5);
    Object.assign(session, { id: 'bob', accessToken: 'new' });
    return true;
  });
  const sent = answerRequests(acceptNewToken);
  const refused = apiClient.get('wines/1');
  await later(2);
  const held = apiClient.post('wines/1/notes', { text: 'by Ann' });
  for (const answer of [await refused, await held]) expect(answer).toMatchObject({ ok: false, status: null });
  expect(sent).toHaveLength(1);
});
