import { useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';

import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { sendMessage } from '@/store/messages/sendMessage';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { describeFailure } from '@/utils/describeFailure';
import { deleteMyReviewThunk } from '@/store/notes/noteThunks';

const messages = defineMessages({
  title: { id: 'cVGcsgYK', defaultMessage: 'Delete Review?' },
  description: {
    id: 'RPXzYX8V',
    defaultMessage: 'Choosing this option will delete this review. This cannot be undone. Would you like to continue?',
  },
  confirm: { id: 'K3r6DQW7', defaultMessage: 'Delete' },
  cancel: { id: '47FYwba+', defaultMessage: 'Cancel' },
  success: { id: 'toVb/5AD', defaultMessage: 'Successfully deleted tasting note.' },
  failure: { id: '+/1auQI5', defaultMessage: 'Error when deleting a review' },
});

/** The action sheet, from which the dialog is asked for, leaves first. */
const DIALOG_DELAY_MS = 200;

/** Asks the member before a note of theirs goes. */
export function useConfirmDeleteNote({ wineId, noteId }: { wineId?: number; noteId?: number }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const router = useRouter();
  const { shouldNavigateBackOnDelete } = useLocalSearchParams();
  const { openModal, closeModal } = useConfirmationModal();

  const deleteNote = async () => {
    if (!wineId || !noteId) return;
    try {
      await dispatch(deleteMyReviewThunk({ wineId, noteId })).unwrap();
    } catch (failure) {
      console.warn('Deleting a tasting note failed', describeFailure(failure));
      sendMessage({ type: 'error', message: formatMessage(messages.failure) });
      return;
    }
    sendMessage({ type: 'info', position: 'top', message: formatMessage(messages.success) });
    closeModal();
    if (shouldNavigateBackOnDelete === 'true') router.back();
  };

  const openDialog = () =>
    openModal({
      title: formatMessage(messages.title),
      description: formatMessage(messages.description),
      confirmLabel: formatMessage(messages.confirm),
      cancelLabel: formatMessage(messages.cancel),
      onConfirm: deleteNote,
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
