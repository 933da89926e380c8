import { useIntl } from 'react-intl';

import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { undrinkBottlesThunk } from '@/store/collection/bottleThunks';
import { fetchDrinkabilityThunk } from '@/store/collection/cellarThunks';
import { useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { messages } from './form/messages';

/** Restores consumed bottles to the cellar. Needs `withConfirmationModal`. */
export function useUndrinkBottles() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { openModal, closeModal } = useConfirmationModal();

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

  return { openConfirmUndrinkModal, undrinkBottles, closeModal };
}
