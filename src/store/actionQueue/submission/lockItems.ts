import type { AppDispatch, RootState } from '@/store/store';

import { selectLockedQueueItemIds, lockQueueItems } from '../actionQueueSlice';
import type { QueueItem } from '../queueItems';

/**
 * Locks and returns the items of a submission: the selected ones, or all of them without a selection. Returns
 * `undefined` while any of the queued items is being submitted.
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
