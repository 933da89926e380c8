import type { AuthToken } from '@/api/records/session';

import { isSessionValid } from './isSessionValid';

/**
 * The one rule for whether a member counts as signed in. A token that has run out changes nothing as long as it can be
 * renewed: in a cellar without reception the member keeps what is stored.
 */
export const isSignedIn = (token: Pick<AuthToken, 'expires_at' | 'refresh_token'> | undefined): boolean =>
  !!token?.refresh_token || isSessionValid(token);
