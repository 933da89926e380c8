import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { mayBeCreated } from '@/store/collection/newBottles';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { messages } from '@/widgets/bottles/form/messages';

/** Returns the function that opens the editor for queued items, or shows why they can't be edited. */
export function useEditBottlesToAdd() {
  const openRoute = useOpenRoute();
  const { sendSaveError } = useSnackbar();
  return (queueItemIds: readonly string[]) => {
    if (queueItemIds.some(mayBeCreated)) sendSaveError(messages.mayBeSaved);
    else openRoute(ROUTES.EDIT_QUEUE_ITEMS, { queueItemIds: queueItemIds.join(',') });
  };
}
