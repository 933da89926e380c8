import { useState } from 'react';
import { useIntl } from 'react-intl';

import { getSessionId } from '@/api/client/apiClient';
import { sortRefusals } from '@/api/client/refusals';
import { updateMyProfile } from '@/api/profile';
import { useOnceInFront } from '@/navigation/currentRoute/useOnceInFront';
import { noteChange } from '@/store/createAppThunk';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { manuallyUpdateMyProfile } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { toProfileTexts, type ProfileField, type ProfileFormValues } from './getDefaultValues';

const messages = defineMessages({ saved: { defaultMessage: 'Successfully updated profile!', id: 'rIBC37hB' } });

type SavingOptions = {
  showErrors: (errors: Partial<ProfileFormValues>) => void;
  leave: () => void;
};

export function useSaveProfile({ showErrors, leave }: SavingOptions) {
  const { formatMessage } = useIntl();
  const { sendFailure, sendMessage } = useSnackbar();
  const dispatch = useAppDispatch();
  const runOnceInFront = useOnceInFront();
  const [isSaving, setIsSaving] = useState(false);

  const save = async (values: ProfileFormValues) => {
    setIsSaving(true);
    const session = getSessionId();
    const answer = await updateMyProfile(values);
    // Somebody else may have signed in meanwhile.
    if (getSessionId() !== session) return;
    if (!answer || answer.error) {
      setIsSaving(false);
      const { errors, unplaced } = sortRefusals(answer ?? {}, Object.keys(values) as ProfileField[]);
      return runOnceInFront(() => {
        showErrors(errors);
        for (let count = unplaced; count > 0; count--) sendFailure();
      }, sendFailure);
    }
    noteChange('members');
    // Should the profile fail to load again, the next save must not bring the old texts back.
    dispatch(manuallyUpdateMyProfile(toProfileTexts(values)));
    await dispatch(fetchMyProfileThunk());
    runOnceInFront(() => {
      sendMessage({ type: 'info', position: 'top', message: formatMessage(messages.saved) });
      leave();
    });
  };
  return { isSaving, save };
}
