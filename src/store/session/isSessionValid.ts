import type { AuthToken } from '@/api/records/session';

/** Whether the service takes the token, as far as the device can tell. Otherwise it is to be renewed. */
export const isSessionValid = (token: Pick<AuthToken, 'expires_at'> | undefined): boolean =>
  token !== undefined && token.expires_at > Date.now();
