import { getSessionId } from '@/api/client/apiClient';
import { updateMyProfile } from '@/api/profile';
import type { ProfileChanges } from '@/api/records/profile';
import { noteChange } from '@/store/createAppThunk';
import type { AppDispatch } from '@/store/store';

import { fetchMyProfileThunk } from './profileThunks';

/**
 * Gives the service's answer as it came, also a refusal. When it is lost, the changes may have been taken all the same: the
 * profile is asked for again.
 */
export const sendMyProfile = (changes: ProfileChanges) => async (dispatch: AppDispatch) => {
  const session = getSessionId();
  const answer = await updateMyProfile(changes);
  if (getSessionId() !== session || answer?.error === 'bad_request') return answer;
  noteChange('members');
  if (!answer || answer.error) void dispatch(fetchMyProfileThunk());
  return answer;
};
