import { useState } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import { getSessionId } from '@/api/client/apiClient';
import { splitFieldErrors, USERNAME_IN_USE } from '@/api/client/errorResponses';
import { checkUsernameNotInUse } from '@/api/users';
import { ROUTES } from '@/constants/routes';
import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { confirmPageUnload } from '@/platform/browser/pageUnload';
import { useDiscardOnClose } from '@/store/drafts/useDiscardOnClose';
import type { DraftToSend } from '@/store/drafts/useSavedDraft';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { sendMyProfile } from '@/store/members/sendMyProfile';
import { manuallyUpdateMyProfile } from '@/store/members/usersSlice';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { useSignOut } from '../useSignOut';
import {
  getAccountChanges,
  getAccountValues,
  isNameChanged,
  toProfileFields,
  type AccountChanges,
  type AccountValues,
} from './accountValues';

const messages = defineMessages({
  nameTaken: { defaultMessage: 'An account with this username already exists. Please choose another.', id: '/AJZT1LC' },
  saved: { defaultMessage: 'Successfully updated profile.', id: '3zjiGZQk' },
  failed: { defaultMessage: 'There was an error saving.', id: 'j7hT9PsY' },
  passwordSaved: { defaultMessage: 'Successfully updated password. Please sign in again.', id: 'rv1on7wq' },
  passwordTitle: { defaultMessage: 'Are you sure?', id: '2oCaymxv' },
  passwordQuestion: {
    defaultMessage: 'If you change your password, then you will be logged out. Would you like to continue?',
    id: 'D/6DoENC',
  },
});

type SavingOptions = {
  /** The values of the stored profile. */
  stored: AccountValues;
  /** `restored` has the changes that were in flight when the form closed, or unsaved when the session ended. */
  draft: DraftToSend & { restored?: Partial<AccountValues> };
  showErrors: (errors: Partial<AccountValues>) => void;
};

export function useSaveAccount({ stored, draft, showErrors }: SavingOptions) {
  const { formatMessage } = useIntl();
  const { sendOutcome, sendDefaultErrorMessage, sendSaveError } = useSnackbar();
  const { openModal, closeModal } = useConfirmationModal();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const signOut = useSignOut();
  const runWhenFocused = useRunWhenFocused();
  const [isSaving, setIsSaving] = useState(false);
  const [unclear, setUnclear] = useState<readonly string[]>(() => Object.keys(draft.restored ?? {}));
  useDiscardOnClose(draft, isSaving);

  const showOutcome = (type: 'info' | 'error', message: MessageDescriptor) =>
    sendOutcome({ type, position: 'top', message: formatMessage(message) });

  const checkName = async (name: string) => {
    try {
      await checkUsernameNotInUse(name).catch(async (error: Error) => {
        if (error.message !== USERNAME_IN_USE) throw error;
        // An earlier request may have given the name to this member, although its response was lost.
        const profile = await dispatch(fetchMyProfileThunk()).unwrap();
        if (isNameChanged({ name }, getAccountValues(profile))) throw error;
      });
      return true;
    } catch (error) {
      const isTaken = (error as Error).message === USERNAME_IN_USE;
      runWhenFocused(
        () => (isTaken ? showErrors({ name: formatMessage(messages.nameTaken) }) : sendDefaultErrorMessage()),
        sendSaveError,
      );
      return false;
    }
  };

  /** Resolves to whether the service has accepted the changes. Shows its errors. */
  const send = async (changes: AccountChanges) => {
    const session = getSessionId();
    const response = await dispatch(sendMyProfile(changes)).finally(confirmPageUnload(() => true));
    // Another member may have signed in while the request was in flight.
    if (getSessionId() !== session) return false;
    if (response && !response.error) {
      draft.discard();
      // Before any sign-out: drafts and queues survive only if the next sign-in uses the stored name or e-mail address.
      dispatch(manuallyUpdateMyProfile(toProfileFields(changes)));
      return true;
    }
    // Unless the service rejected the changes, they may be saved: a gateway timeout has a response, too.
    if (response?.error !== 'bad_request') setUnclear((others) => [...others, ...Object.keys(changes)]);
    runWhenFocused(() => {
      if (!response) return showOutcome('error', messages.failed);
      const { errors, unplaced } = splitFieldErrors(response, ['fullname', 'email', 'name', 'password']);
      const { password, ...others } = errors;
      showErrors({ ...others, ...(password && { newPassword: password }) });
      for (let count = unplaced; count > 0; count--) showOutcome('error', snackbarMessages.saveError);
    }, sendSaveError);
    return false;
  };

  const saveIdentity = async (changes: AccountChanges) => {
    if (Object.keys(changes).length > 0 && !(await send(changes))) return;
    showOutcome('info', messages.saved);
    await dispatch(fetchMyProfileThunk());
    runWhenFocused(goBack);
  };

  const savePassword = async (changes: AccountChanges, email: string) => {
    closeModal();
    setIsSaving(true);
    const isSaved = await send(changes);
    setIsSaving(false);
    if (!isSaved) return;
    // Even if the member has closed the form: the old password is no longer valid.
    showOutcome('info', messages.passwordSaved);
    signOut();
    openRoute(ROUTES.SIGN_IN, { email });
  };

  const save = async (values: AccountValues) => {
    const changes = getAccountChanges(values, stored, unclear);
    setIsSaving(true);
    const isNameFree = !changes.name || !isNameChanged(changes, stored) || (await checkName(changes.name));
    if (isNameFree && !changes.password) await saveIdentity(changes);
    setIsSaving(false);
    if (!isNameFree || !changes.password) return;
    runWhenFocused(
      () =>
        openModal({
          title: formatMessage(messages.passwordTitle),
          description: formatMessage(messages.passwordQuestion),
          onConfirm: () => savePassword(changes, values.email),
          onCancel: closeModal,
        }),
      sendSaveError,
    );
  };
  return { isSaving, save };
}
