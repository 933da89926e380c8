import { store } from '@/store/store';

import { selectToken } from './authSlice';
import { refreshAuthTokenThunk } from './sessionThunks';

/**
 * Resolves with whether the session goes on. A refusal can come as a successful answer, and somebody may have signed
 * in while the service was slow: what counts is a token that wasn't there before.
 */
export async function refreshSession() {
  const before = selectToken(store.getState());
  await store.dispatch(refreshAuthTokenThunk());
  const now = selectToken(store.getState());
  return now !== undefined && now !== before;
}
