import { isClientError } from '@/api/client/errorResponses';
import {
  selectEmailVerificationToken,
  selectVerifiedEmailToken,
  setEmailVerificationToken,
} from '@/store/session/authSlice';
import type { AppDispatch, RootState } from '@/store/store';

import { verifyEmailThunk } from './profileThunks';

const attempts = new Map<string, Promise<boolean>>();

/**
 * Verifies the member's e-mail address, and resolves to whether that worked. The service accepts a token only once, so
 * later calls with the same token return the first result. A success is remembered across restarts, and a request that
 * failed without a rejection is retried when the link is opened again.
 */
export const verifyEmailOnce = (token: string) => (dispatch: AppDispatch, getState: () => RootState) => {
  const send = async () => {
    const outcome = await dispatch(verifyEmailThunk(token));
    if (verifyEmailThunk.rejected.match(outcome) && !isClientError(outcome.error)) attempts.delete(token);
    return verifyEmailThunk.fulfilled.match(outcome);
  };
  const verify = async () => {
    const isVerified = selectVerifiedEmailToken(getState()) === token || (await send());
    // A newer link may have been opened in the meantime.
    if (selectEmailVerificationToken(getState()) === token) dispatch(setEmailVerificationToken(undefined));
    return isVerified;
  };
  const attempt = attempts.get(token) ?? verify();
  attempts.set(token, attempt);
  return attempt;
};
