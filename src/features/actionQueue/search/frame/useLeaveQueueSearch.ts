import { useConfirmLeaving } from '@/design-system/dialogs/useConfirmLeaving';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { reset, selectAllQueueItems, selectLockedQueueItemIds } from '@/store/actionQueue/actionQueueSlice';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { mayBeCreated } from '@/store/collection/newBottles';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: 'Keep Adding to Queue?', id: 'QwqqGTt3' },
  description: { defaultMessage: 'If you leave, you will lose the bottles in your queue.', id: '0lx9W0nP' },
  unclear: {
    defaultMessage:
      'If you leave, you will lose the bottles in your queue. Some of them may be in your collection already. Look there before you add them again.',
    id: 'rmG4U1ht',
  },
});

/** Returns the function that leaves and discards the queue. Asks before losing items: needs `withConfirmationModal`. */
export function useLeaveQueueSearch() {
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const queued = useAppSelector(selectAllQueueItems);
  const lockedIds = useAppSelector(selectLockedQueueItemIds);
  const isUnclear = useAppSelector((state) =>
    selectAllQueueItems(state).some(({ queueItemId }) => mayBeCreated(queueItemId)),
  );
  return useConfirmLeaving<void>({
    texts: { title: messages.title, description: isUnclear ? messages.unclear : messages.description },
    hasDraft: () => queued.length > 0,
    // Items that are already being sent aren't lost with the queue.
    isSending: queued.every(({ queueItemId }) => lockedIds.includes(queueItemId)),
    leave() {
      dispatch(reset());
      if (isUnclear) void dispatch(fetchBottlesThunk());
      goBack();
    },
  });
}
