import type { IncomingHttpHeaders } from 'node:http';
import { z } from 'zod';

import type { InboxMessage } from '@/api/records/inboxMessage';

import { findMemberBy } from '../responses/members';
import { messagingToken } from '../responses/messagingToken';
import { photoUrl } from '../responses/pictures';
import type { Resource } from '../http/api';
import { orNotFound, HttpError } from '../http/httpErrors';

const event = z.strictObject({ email: z.string(), messageId: z.string() });

/** The messaging service with the members' inboxes. It has its own tokens, and identifies members by e-mail address. */
export const messaging: Resource = (api, { store }) => {
  /** A build without a key sends an empty one. */
  const findReader = (email: string, headers: IncomingHttpHeaders) => {
    if (headers['api-key'] === undefined) throw new HttpError(401, { error: 'no_api_key' });
    const member = findMemberBy(store, 'Email', email);
    if (!member || headers.authorization !== `Bearer ${messagingToken(member)}`) {
      throw new HttpError(401, { error: 'invalid_token' });
    }
    return member;
  };

  /** Newest first. */
  api.get(
    '/api/inApp/getMessages',
    { schema: { querystring: z.object({ email: z.string(), count: z.coerce.number().int().min(1) }) } },
    async ({ headers, query, protocol, host }): Promise<{ inAppMessages: InboxMessage[] }> => {
      const reader = findReader(query.email, headers);
      const messages = store.messages.where('iUser', reader.iUser).reverse().slice(0, query.count);
      const photoOf = (name: string) => {
        const commenter = findMemberBy(store, 'Name', name);
        return (commenter && photoUrl({ origin: `${protocol}://${host}` }, commenter)) ?? undefined;
      };
      return {
        inAppMessages: messages.map(({ iUser, content: { html, payload }, ...message }) => {
          const { commenterName } = payload;
          const photo = commenterName === undefined ? {} : { commenterProfilePhotoUrl: photoOf(commenterName) };
          return { ...message, content: { html, payload: { ...payload, ...photo } } };
        }),
      };
    },
  );

  const findMessage = ({ email, messageId }: z.infer<typeof event>, headers: IncomingHttpHeaders) => {
    const { iUser } = findReader(email, headers);
    const message = store.messages.get(messageId);
    return orNotFound(message?.iUser === iUser ? message : undefined, 'There is no such message.');
  };

  api.post('/api/events/trackInAppOpen', { schema: { body: event } }, async ({ headers, body }) => {
    store.messages.put({ ...findMessage(body, headers), read: true });
    return {};
  });

  api.post('/api/events/inAppConsume', { schema: { body: event } }, async ({ headers, body }) => {
    store.messages.remove(findMessage(body, headers).messageId);
    return {};
  });
};
