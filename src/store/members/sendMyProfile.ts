import { noop } from 'es-toolkit/function/noop';

import { getSessionId } from '@/api/client/apiClient';
import { retryOnce } from '@/api/client/retryOnce';
import { updateMyProfile } from '@/api/profile';
import type { ProfileChanges } from '@/api/records/profile';
import { markStale } from '@/store/createAppThunk';
import type { AppDispatch } from '@/store/store';

import { fetchMyProfileThunk } from './profileThunks';

/**
 * Returns the service's response, even a rejection. If the retry gets no response either, the changes may have been
 * saved all the same: the profile is refetched.
 */
export const sendMyProfile = (changes: ProfileChanges) => async (dispatch: AppDispatch) => {
  const session = getSessionId();
  let response: Awaited<ReturnType<typeof updateMyProfile>>;
  const isBadRequest = () => response?.error === 'bad_request';
  const send = async () => {
    response = await updateMyProfile(changes);
    if (!response || (response.error && !isBadRequest())) throw new Error('The profile may have been saved');
  };
  await retryOnce('profile', send).catch(noop);
  if (getSessionId() !== session || isBadRequest()) return response;
  markStale('members');
  if (!response || response.error) void dispatch(fetchMyProfileThunk());
  return response;
};
