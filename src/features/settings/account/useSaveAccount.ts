import { useState } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import { getSessionId } from '@/api/client/apiClient';
import { splitRefusals, USERNAME_IN_USE } from '@/api/client/refusals';
import { checkUsernameNotInUse } from '@/api/users';
import { ROUTES } from '@/constants/routes';
import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { runAfterEvent } from '@/navigation/opening/runAfterEvent';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { confirmPageUnload } from '@/platform/browser/pageUnload';
import { useDropOnClosing } from '@/store/drafts/useDropOnClosing';
import type { DraftToSend } from '@/store/drafts/useKeptDraft';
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
  /** The values that the member's profile has. */
  held: AccountValues;
  /** What was on its way when the form was left is found again. */
  draft: DraftToSend & { found?: Partial<AccountValues> };
  showErrors: (errors: Partial<AccountValues>) => void;
};

export function useSaveAccount({ held, draft, showErrors }: SavingOptions) {
  const { formatMessage } = useIntl();
  const { sendOutcome, sendDefaultErrorMessage, sendFailure } = useSnackbar();
  const { openModal, closeModal } = useConfirmationModal();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const signOut = useSignOut();
  const runWhenFocused = useRunWhenFocused();
  const [isSaving, setIsSaving] = useState(false);
  const [unanswered, setUnanswered] = useState<readonly string[]>(() => Object.keys(draft.found ?? {}));
  useDropOnClosing(draft, isSaving);

  const showOutcome = (type: 'info' | 'error', message: MessageDescriptor) =>
    sendOutcome({ type, position: 'top', message: formatMessage(message) });

  const checkName = async (name: string) => {
    try {
      await checkUsernameNotInUse(name).catch(async (failure: Error) => {
        if (failure.message !== USERNAME_IN_USE) throw failure;
        // An earlier try may have given it to this very member although its answer was lost.
        const profile = await dispatch(fetchMyProfileThunk()).unwrap();
        if (isNameChanged({ name }, getAccountValues(profile))) throw failure;
      });
      return true;
    } catch (failure) {
      const isTaken = (failure as Error).message === USERNAME_IN_USE;
      runWhenFocused(
        () => (isTaken ? showErrors({ name: formatMessage(messages.nameTaken) }) : sendDefaultErrorMessage()),
        sendFailure,
      );
      return false;
    }
  };

  /** Resolves with whether the service has taken the changes. A refusal is shown. */
  const send = async (changes: AccountChanges) => {
    const session = getSessionId();
    const answer = await dispatch(sendMyProfile(changes)).finally(confirmPageUnload(() => true));
    // Somebody else may have signed in meanwhile.
    if (getSessionId() !== session) return false;
    if (answer && !answer.error) {
      draft.drop();
      // Before any sign-out: by these the app knows the member again, and keeps what they have prepared.
      dispatch(manuallyUpdateMyProfile(toProfileFields(changes)));
      return true;
    }
    // A time-out on the way has an answer too.
    if (answer?.error !== 'bad_request') setUnanswered((others) => [...others, ...Object.keys(changes)]);
    runWhenFocused(() => {
      if (!answer) return showOutcome('error', messages.failed);
      const { errors, unplaced } = splitRefusals(answer, ['fullname', 'email', 'name', 'password']);
      const { password, ...others } = errors;
      showErrors({ ...others, ...(password && { newPassword: password }) });
      for (let count = unplaced; count > 0; count--) showOutcome('error', snackbarMessages.saveError);
    }, sendFailure);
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
    // Opened with the portal, it would have no entry of its own to go back from.
    runAfterEvent(() => openRoute(ROUTES.SIGN_IN, { email }));
  };

  const save = async (values: AccountValues) => {
    const changes = getAccountChanges(values, held, unanswered);
    setIsSaving(true);
    const isNameFree = !isNameChanged(changes, held) || (await checkName(values.name));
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
      sendFailure,
    );
  };
  return { isSaving, save };
}
