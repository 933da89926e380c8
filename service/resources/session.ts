import { randomUUID } from 'node:crypto';
import { z } from 'zod';

import type { AuthToken } from '@/api/records/session';
import { millisPerDay } from '@/utils/isoDates';

import { findMemberBy } from '../responses/members';
import type { Resource } from '../http/api';
import { HttpError, fieldErrors } from '../http/httpErrors';

const signIn = z.object({
  username: z.string(),
  password: z.string(),
  grant_type: z.literal('password'),
  scope: z.literal('user:read_write'),
  client_id: z.string(),
});

const refresh = z.object({
  refresh_token: z.string(),
  grant_type: z.literal('refresh_token'),
  client_id: z.string(),
});

const federated = z.object({ id_token: z.string(), scope: z.literal('user:read_write'), client_id: z.string() });

/** Earlier tokens stay valid after a new sign-in or a refresh. */
export const session: Resource = (api, { store, switches }) => {
  const issueToken = (iUser: number): AuthToken => {
    const token = { access_token: randomUUID(), refresh_token: randomUUID(), iUser };
    const { expires_at } = store.sessions.put({ ...token, expires_at: Date.now() + switches.tokenLifetime });
    const { access_token, refresh_token } = token;
    return { access_token, token_type: 'Bearer', expires_in: millisPerDay / 1000, refresh_token, expires_at };
  };

  const findMember = (nameOrEmail: string) =>
    findMemberBy(store, 'Name', nameOrEmail) ?? findMemberBy(store, 'Email', nameOrEmail);

  const invalidGrant = (description: string) =>
    new HttpError(400, { error: 'invalid_grant', error_description: description });

  api.post(
    '/auth/token',
    { config: { public: true }, schema: { body: z.discriminatedUnion('grant_type', [signIn, refresh]) } },
    async ({ body }): Promise<AuthToken> => {
      if (body.grant_type === 'refresh_token') {
        const [existing] = store.sessions.where('refresh_token', body.refresh_token);
        if (!existing || switches.refuseRefresh) throw invalidGrant('The refresh token is not valid.');
        return issueToken(existing.iUser);
      }
      const member = findMember(body.username);
      if (!member) throw new HttpError(400, fieldErrors({ username: 'There is no such member.' }));
      if (member.password !== body.password) throw invalidGrant('The password is wrong.');
      return issueToken(member.iUser);
    },
  );

  api.post(
    '/auth/federated',
    { config: { public: true }, schema: { body: federated } },
    async ({ body }): Promise<AuthToken> => {
      const member = findMember(body.id_token);
      if (!member) throw invalidGrant('The identity token is not valid.');
      return issueToken(member.iUser);
    },
  );
};
