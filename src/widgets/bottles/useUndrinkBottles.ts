import { useIntl, type MessageDescriptor } from 'react-intl';

import type { RequestError } from '@/api/client/handleResponse';
import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { undrinkBottlesThunk } from '@/store/collection/bottleThunks';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { messages } from './form/messages';

/** For screens that return consumed bottles to the cellar. To ask first, they hold the confirmation dialog. */
export function useUndrinkBottles() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { openModal, closeModal } = useConfirmationModal();
  const { sendFailure } = useSnackbar();

  /** The caller closes the dialog when `onConfirm` has ended. */
  const openConfirmUndrinkModal = (bottles: number, onConfirm: () => unknown) =>
    openModal({
      title: formatMessage(messages.confirmRestoreTitle, { bottles }),
      description: formatMessage(messages.confirmRestoreDescription, { bottles }),
      confirmLabel: formatMessage(messages.continue),
      cancelLabel: formatMessage(messages.cancel),
      onConfirm,
      onCancel: closeModal,
    });

  /** Fails unless the bottles are known to be back. */
  const undrinkBottles = async (wineId: number, bottleIds: number[]) => {
    await dispatch(undrinkBottlesThunk({ wineId, bottleIds })).unwrap();
    void dispatch(fetchWineByIdThunk(wineId));
  };

  /** When the bottle may be back already, the member must not take another in its place. */
  const sendUndrinkFailure = (failure: unknown, message: MessageDescriptor, values?: { bottles: number }) =>
    (failure as RequestError).isUnclear ? sendFailure(messages.mayBeSaved) : sendFailure(message, values);

  return { openConfirmUndrinkModal, undrinkBottles, sendUndrinkFailure, closeModal };
}
