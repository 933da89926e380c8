import type { AuthToken } from '@/api/records/session';

/** The one rule for whether a member counts as signed in. */
export const isSessionValid = (token: Pick<AuthToken, 'expires_at'> | undefined): boolean =>
  token !== undefined && token.expires_at > Date.now();
