import { useIntl } from 'react-intl';

import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { deleteBulkImportThunk } from '@/store/bulkImports/bulkImportThunks';
import { selectBulkImportById } from '@/store/bulkImports/bulkImportsSlice';
import { reloadImports } from '@/store/bulkImports/reloadImports';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { store, useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: 'Remove Bottles?', id: 'tMrH/IC3' },
  question: { defaultMessage: 'Are you sure you would like to remove bottles from your receipt?', id: 'd3JCN+7z' },
  goBack: { defaultMessage: 'No, Go Back', id: 'Aysc7vdx' },
  remove: { defaultMessage: 'Yes, Remove Bottles', id: 'vzsZF8ni' },
  removed: { defaultMessage: 'Removed bottles.', id: 'i0hNuXg9' },
  failed: { defaultMessage: 'Unable to remove bottles. Please try again.', id: 'koBKjFAO' },
});

/** Permanently deletes imported lines, after a confirmation. */
export function useDeleteBulkImports() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sendSaveError, sendOutcome } = useSnackbar();
  const { openModal, closeModal } = useConfirmationModal();

  /** Whether the lines are deleted despite the failure: the response to an earlier request may have been lost. */
  const areDeleted = async (ids: readonly number[], batchId?: string) =>
    batchId !== undefined &&
    (await dispatch(reloadImports(batchId))) &&
    !ids.some((id) => selectBulkImportById(store.getState(), id));

  const remove = async (ids: readonly number[]) => {
    const [batchId] = ids.flatMap((id) => selectBulkImportById(store.getState(), id)?.ImportBatchId ?? []);
    const outcomes = await Promise.allSettled(ids.map((id) => dispatch(deleteBulkImportThunk(id)).unwrap()));
    if (outcomes.every(({ status }) => status === 'fulfilled') || (await areDeleted(ids, batchId))) {
      sendOutcome({ type: 'info', position: 'top', message: formatMessage(messages.removed) });
    } else {
      sendSaveError(messages.failed);
    }
  };

  /** `onEnd` runs after a removal, also after a failed one. */
  const handleDeleteBulkImports = (ids: readonly number[], onEnd?: () => void) =>
    openModal({
      title: formatMessage(messages.title),
      description: formatMessage(messages.question),
      // Swapped, so that the safe choice is the prominent one.
      confirmLabel: formatMessage(messages.goBack),
      onConfirm: closeModal,
      cancelLabel: formatMessage(messages.remove),
      onCancel: async () => {
        await remove(ids);
        closeModal();
        onEnd?.();
      },
    });

  return { handleDeleteBulkImports };
}
