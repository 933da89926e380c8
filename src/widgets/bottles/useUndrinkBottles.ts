import { useIntl } from 'react-intl';

import { BottleState } from '@/constants/bottles';
import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { undrinkBottlesThunk } from '@/store/collection/bottleThunks';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { settleRefusedChange } from '@/store/collection/settleRefusedChange';
import { useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { messages } from './form/messages';

/** For screens that return consumed bottles to the cellar. To ask first, they hold the confirmation dialog. */
export function useUndrinkBottles() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { openModal, closeModal } = useConfirmationModal();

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

  /** Fails when the service refuses, and then nothing has changed. */
  const undrinkBottles = async (wineId: number, bottleIds: number[]) => {
    const isDone = (bottles: readonly Bottle[]) =>
      bottles.length === bottleIds.length &&
      bottles.every(({ BottleState: state }) => state === BottleState.IN_MY_CELLAR);
    await dispatch(undrinkBottlesThunk({ wineId, bottleIds }))
      .unwrap()
      .catch((failure: unknown) => dispatch(settleRefusedChange(failure, { wineId, bottleIds, isDone })));
    void dispatch(fetchWineByIdThunk(wineId));
  };

  return { openConfirmUndrinkModal, undrinkBottles, closeModal };
}
