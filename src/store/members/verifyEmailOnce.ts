import {
  selectEmailVerificationToken,
  selectVerifiedEmailToken,
  setEmailVerificationToken,
} from '@/store/session/authSlice';
import type { AppDispatch, RootState } from '@/store/store';

import { verifyEmailThunk } from './profileThunks';

const attempts = new Map<string, Promise<boolean>>();

/**
 * Proves the member's mail address and tells whether that worked. The service takes a token once: whoever asks with the
 * same one again gets the first answer, a good one also after a restart. Only when none came, a new press on the mail's
 * link may try it anew.
 */
export const verifyEmailOnce = (token: string) => (dispatch: AppDispatch, getState: () => RootState) => {
  const send = async () => {
    const outcome = await dispatch(verifyEmailThunk(token));
    if (verifyEmailThunk.rejected.match(outcome) && !outcome.error.status) attempts.delete(token);
    return verifyEmailThunk.fulfilled.match(outcome);
  };
  const verify = async () => {
    const isVerified = selectVerifiedEmailToken(getState()) === token || (await send());
    // A newer link may have come meanwhile.
    if (selectEmailVerificationToken(getState()) === token) dispatch(setEmailVerificationToken(undefined));
    return isVerified;
  };
  const attempt = attempts.get(token) ?? verify();
  attempts.set(token, attempt);
  return attempt;
};
