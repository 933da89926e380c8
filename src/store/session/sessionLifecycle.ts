import { createAction } from '@reduxjs/toolkit';

import { isSessionRejected, getSignInError } from '@/api/session';
import { storeOwner } from '@/platform/browser/storeOwner';
import { withTabLock } from '@/platform/browser/tabLock';
import { secureStorage } from '@/store/persistence/secureStorage';
import { store } from '@/store/store';

import { selectToken, adoptToken, type AuthState } from './authSlice';
import { isSessionValid } from './isSessionValid';
import { isSignedIn } from './isSignedIn';
import { isToken } from './isToken';
import {
  checkTransitionTokenThunk,
  loginThunk,
  logoutThunk,
  refreshAuthTokenThunk,
  type Credentials,
} from './sessionThunks';

export type SessionEnd = {
  /** When the app found no valid token: at start-up, on a rejected request or after being offline, or at sign-in. */
  trigger: 'start' | 'request' | 'signIn';
  /** The service returned a token that has already expired: the device's clock is ahead. */
  isClockWrong: boolean;
};

/** Dispatched after a sign-out that the member didn't request. */
export const sessionEnded = createAction<SessionEnd>('auth/ended');

/** Message of the error from `signIn` if the member has already been told to correct the device's clock. */
export const CLOCK_IS_WRONG = 'Clock is wrong';

const readToken = () => selectToken(store.getState());

/** False for a token without an expiry, which isn't the clock's fault. */
const hasExpired = (token: ReturnType<typeof readToken>) => token !== undefined && token.expires_at <= Date.now();

async function endSession(end: SessionEnd) {
  await store.dispatch(logoutThunk());
  store.dispatch(sessionEnded(end));
}

/** Another browser tab may have renewed the shared session, and stored the new token. */
export function adoptNewerToken({ token }: Partial<AuthState> = {}) {
  const own = readToken();
  if (token && own && storeOwner.isOwner() && token.expires_at > own.expires_at) store.dispatch(adoptToken(token));
}

/**
 * Locked across tabs: the service may accept each refresh token only once, and a second request would then end the
 * session in all tabs.
 */
async function renew(trigger: SessionEnd['trigger']): Promise<boolean> {
  const oldToken = readToken();
  if (!oldToken) return false;
  return withTabLock('renewal', async () => {
    const stored = await secureStorage.getItem('persist:auth').catch(() => undefined);
    adoptNewerToken(stored as Partial<AuthState> | undefined);
    const current = readToken();
    return current === oldToken ? requestRenewal(trigger) : isSessionValid(current);
  });
}

async function requestRenewal(trigger: SessionEnd['trigger']): Promise<boolean> {
  const before = readToken();
  const outcome = await store.dispatch(refreshAuthTokenThunk());
  const now = readToken();

  const hasFailed = refreshAuthTokenThunk.rejected.match(outcome);
  // The member signed out during the request: nothing is left to end.
  if (!now && hasFailed) return false;
  // Renewed, or a member has signed in during the request.
  if (now !== before && isSessionValid(now)) return true;
  // Unless the service rejects the session, the member stays signed in: the next request retries.
  if (hasFailed && !isSessionRejected(outcome.error)) return false;
  // Rejected (perhaps with a success status), impossible without a refresh token, or the new token has already expired.
  await endSession({ trigger, isClockWrong: now !== before && hasExpired(now) });
  return false;
}

let renewalInFlight: Promise<boolean> | undefined;

/**
 * Renews the session, and resolves to whether there is a new token. Concurrent calls share one renewal. If the service
 * rejects the session, the member is signed out; after other failed requests, they stay signed in. Never throws.
 */
export function renewSession(trigger: SessionEnd['trigger']): Promise<boolean> {
  renewalInFlight ??= renew(trigger).finally(() => {
    renewalInFlight = undefined;
  });
  return renewalInFlight;
}

/** At start-up, restores or renews the stored session. Never rejects. */
export async function restoreSession() {
  const token = readToken();
  if (!token) return void (await store.dispatch(checkTransitionTokenThunk()));
  if (isSessionValid(token)) return;
  const renewal = renewSession('start');
  // Signed-in members see the stored data during the renewal.
  if (!isSignedIn(token)) await renewal;
}

/** Throws an error with the message by which the forms distinguish rejections. */
export async function signIn(credentials: Credentials) {
  const response = await store.dispatch(loginThunk(credentials)).unwrap();
  // A rejection can have a success status.
  if (!isToken(response)) throw new Error(getSignInError(response) ?? 'Sign-in refused');
  if (isSessionValid(readToken())) return;
  const isClockWrong = hasExpired(readToken());
  await endSession({ trigger: 'signIn', isClockWrong });
  throw new Error(isClockWrong ? CLOCK_IS_WRONG : 'Sign-in refused');
}
