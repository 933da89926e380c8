import { useIntl } from 'react-intl';

import { createSessionGuard } from '@/api/client/apiClient';
import type { RequestError } from '@/api/client/handleResponse';
import { splitFieldErrors } from '@/api/client/errorResponses';
import { useSending } from '@/design-system/forms/useSending';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import type { DraftToSend } from '@/store/drafts/useSavedDraft';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { sendMyProfile } from '@/store/members/sendMyProfile';
import { manuallyUpdateMyProfile } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { toProfileTexts, type ProfileField, type ProfileFormValues } from './getDefaultValues';

const messages = defineMessages({ saved: { defaultMessage: 'Successfully updated profile!', id: 'rIBC37hB' } });

type SavingOptions = {
  draft: DraftToSend;
  showErrors: (errors: Partial<ProfileFormValues>) => void;
  leave: () => void;
};

export function useSaveProfile({ draft, showErrors, leave }: SavingOptions) {
  const { formatMessage } = useIntl();
  const { sendSaveError, sendOutcome } = useSnackbar();
  const dispatch = useAppDispatch();
  const runWhenFocused = useRunWhenFocused();
  const { status, send } = useSending({ draft, leave });

  const save = (values: ProfileFormValues) =>
    send({
      async request() {
        const checkSession = createSessionGuard();
        const response = await dispatch(sendMyProfile(values));
        // Another member may have signed in during the request.
        checkSession();
        if (!response || response.error)
          throw Object.assign(new Error('The service rejected the profile'), { data: response });
        // Updates the store first: if the profile fails to reload, the next save must not restore the old texts.
        dispatch(manuallyUpdateMyProfile(toProfileTexts(values)));
        await dispatch(fetchMyProfileThunk());
      },
      onSent: () => sendOutcome({ type: 'info', position: 'top', message: formatMessage(messages.saved) }),
      onFailed(error) {
        const { errors, unplaced } = splitFieldErrors(
          (error as RequestError).data ?? {},
          Object.keys(values) as ProfileField[],
        );
        runWhenFocused(() => {
          showErrors(errors);
          for (let count = unplaced; count > 0; count--) sendSaveError();
        }, sendSaveError);
      },
    });
  return { status, save };
}
