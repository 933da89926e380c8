import type { AppDispatch, RootState } from '@/store/store';

import { selectLockedQueueItemIds, lockQueueItems } from '../actionQueueSlice';
import type { QueueItem } from '../queueItems';

/**
 * Gives what a submission is about, and nobody else may touch until its requests have ended: the selected items, or all
 * of them without a selection. Nothing while an earlier submission of these items runs.
 */
export const lockItems =
  <Item extends QueueItem>(queued: readonly Item[], selectedIds: readonly string[] = []) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const lockedIds = selectLockedQueueItemIds(getState());
    if (queued.some(({ queueItemId }) => lockedIds.includes(queueItemId))) return undefined;
    const items = selectedIds.length ? queued.filter(({ queueItemId }) => selectedIds.includes(queueItemId)) : queued;
    dispatch(lockQueueItems({ ids: items.map(({ queueItemId }) => queueItemId) }));
    return items;
  };
