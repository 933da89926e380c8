import { z } from 'zod';

import type { MemberSummary } from '@/api/records/member';

import { findMember, memberSummary } from '../responses/members';
import { areFriends, relation } from '../responses/relations';
import { friendRequest, newFollower, requestAccepted, notifyMember, toProfile } from '../changes/sendMessage';
import type { Resource } from '../http/api';
import { recordId } from '../http/fields';
import { badRequest } from '../http/httpErrors';
import type { Relation } from '../store/records';

/** Following, friendship and ignoring. Every change has the other member in its body, DELETE too. */
export const connections: Resource = (api, { store }) => {
  const schema = { body: z.strictObject({ iUser: recordId }) };

  const findOther = (me: number, { iUser }: { iUser: number }) => {
    if (iUser === me) throw badRequest({ iUser: 'This is you.' });
    return findMember(store, iUser).iUser;
  };

  const change = (from: number, to: number, changes: Partial<Relation>) =>
    store.relations.put({ ...relation(store, from, to), ...changes });

  api.get('/my/friend_requests', async ({ viewer }): Promise<MemberSummary[]> => {
    const { iUser } = viewer;
    return store.relations
      .where('to', iUser)
      .filter(({ from, hasSentRequest }) => {
        const { hasSentRequest: accepted, declined } = relation(store, iUser, from);
        return hasSentRequest && !accepted && !declined;
      })
      .map(({ from }) => memberSummary(viewer, findMember(store, from)));
  });

  api.post('/social/fan', { schema }, async ({ viewer: { member, iUser }, body }) => {
    const other = findOther(iUser, body);
    const { follows } = relation(store, iUser, other);
    change(iUser, other, { follows: true, ignores: false });
    if (!follows) notifyMember(store, other, iUser, newFollower(iUser, member.Name, toProfile(iUser)));
    return {};
  });

  api.delete('/social/fan', { schema }, async ({ viewer, body }) => {
    change(viewer.iUser, findOther(viewer.iUser, body), { follows: false });
    return {};
  });

  /** Accepts the other member's request, or sends one. A declined request can't be accepted any more. */
  api.post('/social/friend', { schema }, async ({ viewer: { member, iUser }, body }) => {
    const other = findOther(iUser, body);
    const [mine, theirs] = [relation(store, iUser, other), relation(store, other, iUser)];
    change(iUser, other, { hasSentRequest: true, declined: false });
    change(other, iUser, { declined: false, ...(mine.declined && { hasSentRequest: false }) });
    if (!mine.hasSentRequest || theirs.declined) {
      const createMessage = areFriends(store, iUser, other) ? requestAccepted : friendRequest;
      notifyMember(store, other, iUser, createMessage(iUser, member.Name, toProfile(iUser)));
    }
    return {};
  });

  /** Ends a friendship on both sides, or withdraws a request. `decline` declines the other member's request. */
  api.delete(
    '/social/friend',
    { schema: { ...schema, querystring: z.object({ decline: z.literal('1').optional() }) } },
    async ({ viewer, body, query }) => {
      const other = findOther(viewer.iUser, body);
      if (areFriends(store, viewer.iUser, other)) change(other, viewer.iUser, { hasSentRequest: false });
      change(viewer.iUser, other, { hasSentRequest: false, ...(query.decline && { declined: true }) });
      return {};
    },
  );

  api.post('/social/ignore', { schema }, async ({ viewer, body }) => {
    change(viewer.iUser, findOther(viewer.iUser, body), { ignores: true, follows: false });
    return {};
  });

  api.delete('/social/ignore', { schema }, async ({ viewer, body }) => {
    change(viewer.iUser, findOther(viewer.iUser, body), { ignores: false });
    return {};
  });
};
