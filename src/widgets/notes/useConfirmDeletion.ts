import { useLocalSearchParams } from 'expo-router';
import { NavigationContext } from 'expo-router/react-navigation';
import { use, useEffect, useRef } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';

const messages = defineMessages({
  confirm: { id: 'K3r6DQW7', defaultMessage: 'Delete' },
  cancel: { id: '47FYwba+', defaultMessage: 'Cancel' },
});

/** Lets the action sheet close before the dialog opens. */
const DIALOG_DELAY_MS = 200;

type Deletion = {
  texts: Record<'title' | 'description' | 'success' | 'failure', MessageDescriptor>;
  /** Returns nothing if there is nothing to delete. */
  remove: () => Promise<unknown> | undefined;
  /** Overrides the route's `shouldNavigateBackOnDelete`. */
  keepsScreenOpen?: boolean;
};

export function useConfirmDeletion({ texts, remove, keepsScreenOpen = false }: Deletion) {
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  const { sendOutcome } = useSnackbar();
  const navigation = use(NavigationContext);
  const { shouldNavigateBackOnDelete } = useLocalSearchParams();
  const { openModal, closeModal } = useConfirmationModal();

  const confirm = async () => {
    const removal = remove();
    if (!removal) return;
    try {
      await removal;
    } catch (error) {
      console.warn('Deletion failed', describeError(error));
      return sendOutcome({ type: 'error', message: formatMessage(texts.failure) });
    }
    sendOutcome({ type: 'info', position: 'top', message: formatMessage(texts.success) });
    closeModal();
    // The member may have opened another screen in the meantime.
    const isFocused = navigation?.isFocused() ?? true;
    if (shouldNavigateBackOnDelete === 'true' && isFocused && !keepsScreenOpen) goBack();
  };

  const openDialog = () =>
    openModal({
      title: formatMessage(texts.title),
      description: formatMessage(texts.description),
      confirmLabel: formatMessage(messages.confirm),
      cancelLabel: formatMessage(messages.cancel),
      onConfirm: confirm,
      onCancel: closeModal,
    });

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const showDeleteModal = () => {
    clearTimeout(timer.current);
    timer.current = setTimeout(openDialog, DIALOG_DELAY_MS);
  };
  return { showDeleteModal };
}
