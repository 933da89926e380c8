import { mayBeSaved } from '@/api/client/trackOutcome';
import { useConfirmLeaving } from '@/design-system/dialogs/useConfirmLeaving';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { reset, selectAllQueueItems, selectLockedQueueItemIds } from '@/store/actionQueue/actionQueueSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: 'Keep Adding to Queue?', id: 'QwqqGTt3' },
  description: { defaultMessage: 'If you leave, you will lose the bottles in your queue.', id: '0lx9W0nP' },
});

/** Returns the function that leaves and discards the queue. Asks before losing items: needs `withConfirmationModal`. */
export function useLeaveQueueSearch() {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const queued = useAppSelector(selectAllQueueItems);
  const lockedIds = useAppSelector(selectLockedQueueItemIds);
  // Items that are already being sent aren't lost with the queue.
  const left = queued.map(({ queueItemId }) => queueItemId).filter((id) => !lockedIds.includes(id));
  return useConfirmLeaving<void>({
    texts: messages,
    hasDraft: () => left.length > 0,
    status: left.some(mayBeSaved) ? 'unclear' : 'idle',
    leave() {
      dispatch(reset());
      goBack();
    },
  });
}
