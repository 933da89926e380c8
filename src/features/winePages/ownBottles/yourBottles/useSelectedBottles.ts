import { useIntl } from 'react-intl';

import type { BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';
import { useDeleteBottles } from '@/widgets/bottles/useDeleteBottles';
import { useBulkEditMode } from '@/widgets/selection/BulkEditModeProvider';
import { useSelectableList } from '@/widgets/selection/useSelectableList';

const messages = defineMessages({
  deleted: { defaultMessage: 'Your bottle selection has been deleted.', id: '18EFAMu4' },
});

/** The form covers the list by then. */
const EXIT_AFTER_EDIT_MS = 2000;

type SelectableBottles = { iWine: number; bottleState: BottleState; bottles: readonly Bottle[] };

export function useSelectedBottles({ iWine, bottleState, bottles }: SelectableBottles) {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const { sendSaveError, sendOutcome } = useSnackbar();
  const { closeModal } = useConfirmationModal();
  const { openConfirmDelete, deleteBottles } = useDeleteBottles();
  const { isEditing = false, toggleMode } = useBulkEditMode();
  const selection = useSelectableList({ options: bottles.map(({ iBottle }) => String(iBottle)) });
  const { selected, handleToggleAll } = selection;

  const exit = () => {
    if (!isEditing) return;
    toggleMode?.();
    handleToggleAll(false);
  };

  const edit = () => {
    const bottleIds = [...selected].join(',');
    openRoute(ROUTES.EDIT_BOTTLES, { wineId: String(iWine), bottleIds, bottleState: String(bottleState) });
    setTimeout(exit, EXIT_AFTER_EDIT_MS);
  };

  const remove = async () => {
    try {
      await deleteBottles({ bottleIds: [...selected].map(Number), wineId: iWine, bottleState });
    } catch {
      return sendSaveError();
    }
    closeModal();
    exit();
    sendOutcome({ type: 'success', position: 'top', message: formatMessage(messages.deleted) });
  };

  return {
    ...selection,
    isEditing,
    toggleMode,
    exit,
    edit,
    confirmRemove: () => openConfirmDelete(selected.size, remove),
  };
}
