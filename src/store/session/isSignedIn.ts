import type { AuthToken } from '@/api/records/session';

import { isSessionValid } from './isSessionValid';

/**
 * The one rule for whether a member counts as signed in. An expired token is enough if it can be renewed, so that the
 * stored data stays available offline, as in a cellar without reception.
 */
export const isSignedIn = (token: Pick<AuthToken, 'expires_at' | 'refresh_token'> | undefined): boolean =>
  !!token?.refresh_token || isSessionValid(token);
