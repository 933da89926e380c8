import { createAction } from '@reduxjs/toolkit';

import { isSessionRefused, readSignInRefusal } from '@/api/session';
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
  /** Who found that there is no valid token: the start of the app, a refused request, or the sign-in itself. */
  occasion: 'start' | 'request' | 'signIn';
  /** The service gave a token that has run out already: the device's clock is ahead. */
  isClockWrong: boolean;
};

/** Tells, after the sign-out, that a session ended without the member's doing. */
export const sessionEnded = createAction<SessionEnd>('auth/ended');

/** What a sign-in fails with when the member has been told why. */
export const CLOCK_IS_WRONG = 'Clock is wrong';

const readToken = () => selectToken(store.getState());

/** Never true for a token without an end, which is none of the clock's doing. */
const hasRunOut = (token: ReturnType<typeof readToken>) => token !== undefined && token.expires_at <= Date.now();

async function endSession(end: SessionEnd) {
  await store.dispatch(logoutThunk());
  store.dispatch(sessionEnded(end));
}

/** Another tab of the browser may have renewed the session that they share, and stored it. */
export function adoptNewerToken({ token }: Partial<AuthState> = {}) {
  const own = readToken();
  if (token && own && storeOwner.isOwner() && token.expires_at > own.expires_at) store.dispatch(adoptToken(token));
}

/** The service may renew each token only once: a second tab that asked too would end the session for all. */
async function renew(occasion: SessionEnd['occasion']): Promise<boolean> {
  const refused = readToken();
  if (!refused) return false;
  return withTabLock('renewal', async () => {
    const stored = await secureStorage.getItem('persist:auth').catch(() => undefined);
    adoptNewerToken(stored as Partial<AuthState> | undefined);
    const current = readToken();
    return current === refused ? requestRenewal(occasion) : isSessionValid(current);
  });
}

async function requestRenewal(occasion: SessionEnd['occasion']): Promise<boolean> {
  const before = readToken();
  const outcome = await store.dispatch(refreshAuthTokenThunk());
  const now = readToken();

  const hasFailed = refreshAuthTokenThunk.rejected.match(outcome);
  // The member signed out while the service was slow: nothing is left to end.
  if (!now && hasFailed) return false;
  // Renewed, or somebody has signed in meanwhile.
  if (now !== before && isSessionValid(now)) return true;
  // Without an answer of the service the member stays signed in: the next request asks again.
  if (hasFailed && !isSessionRefused(outcome.error)) return false;
  // Refused, also by an answer that calls itself a success; or of no use.
  await endSession({ occasion, isClockWrong: now !== before && hasRunOut(now) });
  return false;
}

let renewalInFlight: Promise<boolean> | undefined;

/**
 * Renews the session, once for all who ask meanwhile, and resolves with whether there is a new token. Only when the
 * service has refused one is nobody signed in any more. Never fails.
 */
export function renewSession(occasion: SessionEnd['occasion']): Promise<boolean> {
  renewalInFlight ??= renew(occasion).finally(() => {
    renewalInFlight = undefined;
  });
  return renewalInFlight;
}

/** Decides, as the app starts, whether somebody is signed in. Never fails. */
export async function restoreSession() {
  const token = readToken();
  if (!token) return void (await store.dispatch(checkTransitionTokenThunk()));
  if (isSessionValid(token)) return;
  const renewal = renewSession('start');
  // Members see what is stored meanwhile.
  if (!isSignedIn(token)) await renewal;
}

/** Fails with the message by which the forms tell refusals apart. */
export async function signIn(credentials: Credentials) {
  const answer = await store.dispatch(loginThunk(credentials)).unwrap();
  // A refusal can come as a successful answer.
  if (!isToken(answer)) throw new Error(readSignInRefusal(answer) ?? 'Sign-in refused');
  if (isSessionValid(readToken())) return;
  const isClockWrong = hasRunOut(readToken());
  await endSession({ occasion: 'signIn', isClockWrong });
  throw new Error(isClockWrong ? CLOCK_IS_WRONG : 'Sign-in refused');
}
