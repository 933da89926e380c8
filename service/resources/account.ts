import { randomUUID } from 'node:crypto';
import { z } from 'zod';

import { findMember, findMemberBy } from '../answers/members';
import { newMember } from '../data/members';
import { LOCALES } from '../data/referenceLists';
import type { Resource } from '../http/api';
import { recordId } from '../http/fields';
import { badRequest, notFound } from '../http/refusals';
import type { Member } from '../store/records';

const isPublic = { config: { public: true } };
const email = z.email('This is not an e-mail address.');

const newAccount = z.strictObject({
  fullname: z.string().min(1, 'Please enter your name.'),
  email,
  user: z.string().min(1, 'Please choose a handle.'),
  acceptTerms: z.literal('1'),
  locale: z.string(),
  password: z.string().min(1, 'Please choose a password.'),
  metadata: z.strictObject({ campaign: z.string(), referrer: z.string(), iWine: z.string() }),
});

/** Signing up, and proving an e-mail address. */
export const account: Resource = (api, { store, report }) => {
  /** No mail is sent: the path of its link, opened in the app, does the same. */
  const sendVerification = (member: Member) => {
    const token = randomUUID();
    store.members.put({ ...member, emailTokens: [...member.emailTokens, { token }] });
    report(`Mail to ${member.Email}: /emailvalidate.asp?Token=${token}`);
  };

  const isTaken = (field: 'Name' | 'Email', text: string) => findMemberBy(store, field, text) !== undefined;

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
      const taken = 'email' in query ? isTaken('Email', query.email) : isTaken('Name', query.username);
      return reply.code(taken ? 200 : 204).send();
    },
  );

  api.post('/users', { ...isPublic, schema: { body: newAccount } }, async ({ body }) => {
    if (isTaken('Name', body.user)) throw badRequest({ user: 'This handle is already in use.' });
    if (isTaken('Email', body.email)) throw badRequest({ email: 'This e-mail address is already in use.' });
    const iUser = store.members.nextKey();
    const member = newMember({
      iUser,
      Name: body.user,
      FullName: body.fullname,
      Email: body.email,
      password: body.password,
      SignedUp: store.clock.pacificNow(),
    });
    const locale = LOCALES.find(({ localeName }) => localeName === body.locale);
    sendVerification({ ...member, LCID: locale?.lcid ?? member.LCID });
    return { iUser };
  });

  api.post('/users/password/reset', { ...isPublic, schema: { body: z.strictObject({ email }) } }, async ({ body }) => {
    if (!isTaken('Email', body.email)) throw notFound('There is no member with this e-mail address.');
    return {};
  });

  /** A token works once. */
  api.post(
    '/users/email/verification',
    { schema: { body: z.strictObject({ token: z.string() }) } },
    async ({ body }) => {
      const isAsked = ({ token, expired }: { token: string; expired?: boolean }) => token === body.token && !expired;
      const member = store.members.all().find(({ emailTokens }) => emailTokens.some(isAsked));
      if (!member) throw badRequest({ token: 'This link is no longer valid.' });
      const emailTokens = member.emailTokens.filter((one) => !isAsked(one));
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
      sendVerification(member);
      return {};
    },
  );
};
