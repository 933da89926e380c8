import type { AuthToken } from '@/api/records/session';

/** Whether the token is still valid, by the device's clock. Otherwise it needs to be renewed. */
export const isSessionValid = (token: Pick<AuthToken, 'expires_at'> | undefined): boolean =>
  token !== undefined && token.expires_at > Date.now();
