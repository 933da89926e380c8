import { selectEmailVerificationToken, setEmailVerificationToken } from '@/store/session/authSlice';
import type { AppDispatch, RootState } from '@/store/store';

import { verifyEmailThunk } from './profileThunks';

const attempts = new Map<string, Promise<boolean>>();

/**
 * Proves the member's mail address and tells whether that worked. The service takes a token once: whoever asks with the
 * same one again gets the first answer. Only when none came, a new press on the mail's link may try it anew.
 */
export const verifyEmailOnce = (token: string) => (dispatch: AppDispatch, getState: () => RootState) => {
  const verify = async () => {
    const outcome = await dispatch(verifyEmailThunk(token));
    if (verifyEmailThunk.rejected.match(outcome) && !outcome.error.status) attempts.delete(token);
    // A newer link may have come meanwhile.
    if (selectEmailVerificationToken(getState()) === token) dispatch(setEmailVerificationToken(undefined));
    return verifyEmailThunk.fulfilled.match(outcome);
  };
  const attempt = attempts.get(token) ?? verify();
  attempts.set(token, attempt);
  return attempt;
};
