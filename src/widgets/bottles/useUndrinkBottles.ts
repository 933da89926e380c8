import { useIntl, type MessageDescriptor } from 'react-intl';

import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { undrinkBottlesThunk } from '@/store/collection/bottleThunks';
import { fetchDrinkabilityThunk } from '@/store/collection/cellarThunks';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { messages } from './form/messages';
import { useMayBeSaved } from './useMayBeSaved';

/** Restores consumed bottles to the cellar. Needs `withConfirmationModal`. */
export function useUndrinkBottles() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { openModal, closeModal } = useConfirmationModal();
  const { sendSaveError } = useSnackbar();
  const mayBeSaved = useMayBeSaved();

  /** `onConfirm` must close the dialog itself. */
  const openConfirmUndrinkModal = (bottles: number, onConfirm: () => unknown) =>
    openModal({
      title: formatMessage(messages.confirmRestoreTitle, { bottles }),
      description: formatMessage(messages.confirmRestoreDescription, { bottles }),
      confirmLabel: formatMessage(messages.continue),
      cancelLabel: formatMessage(messages.cancel),
      onConfirm,
      onCancel: closeModal,
    });

  /** Also rejects if the bottles may have been restored, for example after a timeout. */
  const undrinkBottles = async (wineId: number, bottleIds: number[]) => {
    await dispatch(undrinkBottlesThunk({ wineId, bottleIds })).unwrap();
    void dispatch(fetchWineByIdThunk(wineId));
    // The report lacks the wine if all its bottles were consumed.
    void dispatch(fetchDrinkabilityThunk());
  };

  /** If the bottles may have been restored, says so: otherwise the member might restore others instead. */
  const sendUndrinkError = (error: unknown, message: MessageDescriptor, values?: { bottles: number }) =>
    mayBeSaved(error) ? sendSaveError(messages.mayBeSaved) : sendSaveError(message, values);

  return { openConfirmUndrinkModal, undrinkBottles, sendUndrinkError, closeModal };
}
