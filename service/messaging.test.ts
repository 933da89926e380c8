import type { InboxMessage } from '@/api/records/inboxMessage';

import { signIn, startService } from './testing/signIn';

const email = 'hollis.vane+cellar@example.com';
const url = `/messaging/api/inApp/getMessages?email=${encodeURIComponent(email)}&count=50`;

let service: ReturnType<typeof startService>['service'];

beforeEach(() => {
  service = startService().service;
});

const readerOf = async (username: string) => {
  const { get } = await signIn(service, username);
  const { token } = await get<{ token: string }>('/iterable/token');
  return { 'api-key': '', authorization: `Bearer ${token}` };
};

const fetchMessages = async () => {
  const headers = await readerOf('hollisvane');
  return (await service.inject({ url, headers })).json<{ inAppMessages: InboxMessage[] }>().inAppMessages;
};

test('stores which messages were read, and deletes consumed ones', async () => {
  const headers = await readerOf('hollisvane');
  const send = (event: string, messageId?: string) =>
    service.inject({ method: 'POST', url: `/messaging/api/events/${event}`, headers, payload: { email, messageId } });

  const [first, second, ...others] = await fetchMessages();
  expect([first?.read, second?.read, others.at(-1)?.read]).toEqual([false, false, true]);

  expect(await send('trackInAppOpen', first?.messageId)).toMatchObject({ statusCode: 200 });
  expect(await send('inAppConsume', second?.messageId)).toMatchObject({ statusCode: 200 });
  expect(await fetchMessages()).toEqual([{ ...first, read: true }, ...others]);

  const { 'api-key': _key, ...keyless } = headers;
  expect((await service.inject({ url, headers: keyless })).statusCode).toBe(401);
  const stranger = await service.inject({ url, headers: await readerOf('mirelda') });
  expect(stranger.statusCode).toBe(401);
});

test('reports the actions of other members, newest first, except of ignored ones', async () => {
  const [latest] = await fetchMessages();
  const hollis = await signIn(service);
  const arden = await signIn(service, 'ardenfly');
  const ignored = await signIn(service, 'grimwick');
  const [wine, iUser] = ['/wines/202021/notes', 101];
  const note = { defective: 0, allowComments: 1, tastingDate: '2025-06-15' };
  const { data } = await hollis.post<{ data: { note: { iNote: number } } }>(wine, note);
  for (const member of [arden, ignored]) {
    await member.post('/social/fan', { iUser });
    await member.post('/social/fan', { iUser });
    await member.post(`${wine}/${data.note.iNote}/comment`, { comment: 'Still there?', helpful: 0 });
    await member.post('/social/friend', { iUser });
  }
  await hollis.post('/social/friend', { iUser: 108 });
  await (await signIn(service, 'lorimarsh')).post('/social/friend', { iUser });

  const messages = await fetchMessages();
  const news = messages.slice(
    0,
    messages.findIndex(({ messageId }) => messageId === latest?.messageId),
  );
  expect(news.map(({ read, inboxMetadata, content }) => [read, inboxMetadata.title, content.payload.type])).toEqual([
    [false, 'lorimarsh', 'FriendRequestAccepted'],
    [false, 'ardenfly', 'FriendRequest'],
    [false, 'ardenfly', 'NewCommentOnNote'],
    [false, 'ardenfly', 'NewFollower'],
  ]);
});
