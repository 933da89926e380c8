import { z } from 'zod';

import { findMember, findMemberBy, isTaken } from '../responses/members';
import { sendVerification } from '../changes/sendVerification';
import { newMember } from '../data/members';
import { LOCALES } from '../data/referenceLists';
import type { Resource } from '../http/api';
import { handle, recordId } from '../http/fields';
import { badRequest, notFound } from '../http/httpErrors';

const isPublic = { config: { public: true } };
const email = z.email('This is not an e-mail address.');

const newAccount = z.strictObject({
  fullname: z.string().min(1, 'Please enter your name.'),
  email,
  user: handle,
  acceptTerms: z.literal('1'),
  locale: z.string(),
  password: z.string().min(1, 'Please choose a password.'),
  metadata: z.strictObject({ campaign: z.string(), referrer: z.string(), iWine: z.string() }),
});

export const account: Resource = (api, { store, report }) => {
  /** 200: taken, 204: free. */
  api.head(
    '/users',
    {
      ...isPublic,
      schema: {
        querystring: z.union([z.object({ email: z.string() }), z.object({ username: z.string() })]),
      },
    },
    async ({ query }, reply) => {
      return reply.code(isTaken(store, 'email' in query ? query.email : query.username) ? 200 : 204).send();
    },
  );

  api.post('/users', { ...isPublic, schema: { body: newAccount } }, async ({ body }) => {
    if (isTaken(store, body.user)) throw badRequest({ user: 'This handle is already in use.' });
    if (isTaken(store, body.email)) throw badRequest({ email: 'This e-mail address is already in use.' });
    const member = newMember({
      iUser: store.members.nextKey(),
      Name: body.user,
      FullName: body.fullname,
      Email: body.email,
      password: body.password,
      SignedUp: store.clock.pacificNow(),
    });
    const locale = LOCALES.find(({ localeName }) => localeName === body.locale);
    sendVerification(store, { ...member, LCID: locale?.lcid ?? member.LCID }, report);
    return {};
  });

  api.post('/users/password/reset', { ...isPublic, schema: { body: z.strictObject({ email }) } }, async ({ body }) => {
    if (!findMemberBy(store, 'Email', body.email)) throw notFound('There is no member with this e-mail address.');
    return {};
  });

  /** Tokens are single-use. */
  api.post(
    '/users/email/verification',
    { schema: { body: z.strictObject({ token: z.string() }) } },
    async ({ body }) => {
      const isMatch = ({ token, expired }: { token: string; expired?: boolean }) => token === body.token && !expired;
      const member = store.members.all().find(({ emailTokens }) => emailTokens.some(isMatch));
      if (!member) throw badRequest({ token: 'This link is no longer valid.' });
      const emailTokens = member.emailTokens.filter((one) => !isMatch(one));
      store.members.put({ ...member, emailTokens, isEmailValid: true });
      return {};
    },
  );

  api.post(
    '/users/email/resend_verification',
    { schema: { body: z.strictObject({ iUser: recordId }) } },
    async ({ viewer, body }) => {
      const member = findMember(store, body.iUser);
      if (member.iUser !== viewer.iUser) throw notFound();
      sendVerification(store, member, report);
      return {};
    },
  );
};
