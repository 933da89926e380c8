import { noop } from 'es-toolkit/function/noop';
import { useIntl } from 'react-intl';

import type { BottleState } from '@/constants/bottles';
import { useSending } from '@/design-system/forms/useSending';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';

import { messages as formMessages } from '../form/messages';
import { useDeleteBottles } from '../useDeleteBottles';
import { useUndrinkBottles } from '../useUndrinkBottles';

const messages = defineMessages({
  undrinkError: {
    defaultMessage:
      'There was an error undrinking your {bottles, number} {bottles, plural, one {bottle} other {bottles}}.',
    id: 'Y9xknxJN',
  },
});

export type BottlesOfMenu = {
  iWine: number;
  iBottles: number[];
  bottleState: BottleState;
  /** Runs before the success message. */
  onDeleteSuccess?: () => void;
};

export function useRemovalActions({ iWine, iBottles, bottleState, onDeleteSuccess }: BottlesOfMenu) {
  const { formatMessage } = useIntl();
  const { sendSaveError, sendOutcome } = useSnackbar();
  const { openConfirmDelete, deleteBottles } = useDeleteBottles();
  const { openConfirmUndrinkModal, undrinkBottles, closeModal } = useUndrinkBottles();
  const { send } = useSending({ leave: noop });
  const bottles = iBottles.length;

  const deleteThem = async () => {
    try {
      await deleteBottles({ bottleIds: iBottles, wineId: iWine, bottleState });
    } catch {
      return sendSaveError();
    }
    closeModal();
    onDeleteSuccess?.();
    sendOutcome({ type: 'info', position: 'top', message: formatMessage(formMessages.deleteSuccess, { bottles }) });
  };

  const undrinkThem = () =>
    send({
      request: () => undrinkBottles(iWine, iBottles),
      // Not `leave`: by then, the row with this menu may be gone.
      onSent: closeModal,
      onFailed: () => sendSaveError(messages.undrinkError, { bottles }),
    });

  return {
    confirmDelete: () => openConfirmDelete(bottles, deleteThem),
    confirmUndrink: () => openConfirmUndrinkModal(bottles, undrinkThem),
  };
}
