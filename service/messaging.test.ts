import type { InboxMessage } from '@/api/records/inboxMessage';

import { signIn, startService } from './testing/signIn';

const { service } = startService();
const email = 'hollis.vane+cellar@example.com';

const readerOf = async (username: string) => {
  const { get } = await signIn(service, username);
  const { token } = await get<{ token: string }>('/iterable/token');
  return { 'api-key': '', authorization: `Bearer ${token}` };
};

test('remembers which messages were read and drops those that were consumed', async () => {
  const headers = await readerOf('hollisvane');
  const url = `/messaging/api/inApp/getMessages?email=${encodeURIComponent(email)}&count=50`;
  const fetchMessages = async () =>
    (await service.inject({ url, headers })).json<{ inAppMessages: InboxMessage[] }>().inAppMessages;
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
