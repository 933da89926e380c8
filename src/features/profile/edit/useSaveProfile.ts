import { useState } from 'react';
import { useIntl } from 'react-intl';

import { parseErrorResponse } from '@/api/client/refusals';
import { updateMyProfile } from '@/api/profile';
import type { ErrorResponseBody } from '@/api/records/error';
import { useOnceInFront } from '@/navigation/currentRoute/useOnceInFront';
import { noteChange } from '@/store/createAppThunk';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { manuallyUpdateMyProfile } from '@/store/members/usersSlice';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { toProfileTexts, type ProfileFormValues } from './getDefaultValues';

const messages = defineMessages({ saved: { defaultMessage: 'Successfully updated profile!', id: 'rIBC37hB' } });

/** What the service said against fields of the form, and how often against anything else. */
function sortRefusals(answer: Partial<ErrorResponseBody> | undefined, values: ProfileFormValues) {
  const refusals = answer?.error ? parseErrorResponse(answer as ErrorResponseBody) : [];
  const placed = refusals.filter(([field]) => field in values);
  const isRefused = !answer || !!answer.error;
  return {
    errors: Object.fromEntries(placed) as Partial<ProfileFormValues>,
    // A refusal without a word is one too.
    unplaced: refusals.length ? refusals.length - placed.length : Number(isRefused),
    isRefused,
  };
}

type SavingOptions = {
  showErrors: (errors: Partial<ProfileFormValues>) => void;
  leave: () => void;
};

export function useSaveProfile({ showErrors, leave }: SavingOptions) {
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();
  const dispatch = useAppDispatch();
  const runOnceInFront = useOnceInFront();
  const [isSaving, setIsSaving] = useState(false);

  const save = async (values: ProfileFormValues) => {
    setIsSaving(true);
    const { errors, unplaced, isRefused } = sortRefusals(await updateMyProfile(values), values);
    if (isRefused) {
      setIsSaving(false);
      return runOnceInFront(() => {
        showErrors(errors);
        for (let count = unplaced; count > 0; count--) {
          sendMessage({ type: 'error', position: 'top', message: formatMessage(snackbarMessages.saveError) });
        }
      });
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
