import type { AppDispatch, RootState } from '@/store/store';

import { selectQueueItemIdsUnderWay, sendQueueItems } from '../actionQueueSlice';
import type { QueueItem } from '../queueItems';

/**
 * Gives what a submission is about, and nobody else may touch until its requests have ended: the selected items, or all
 * of them without a selection. Nothing while an earlier submission of these items runs.
 */
export const takeItems =
  <Item extends QueueItem>(queued: readonly Item[], selectedIds: readonly string[] = []) =>
  (dispatch: AppDispatch, getState: () => RootState) => {
    const idsUnderWay = selectQueueItemIdsUnderWay(getState());
    if (queued.some(({ queueItemId }) => idsUnderWay.includes(queueItemId))) return undefined;
    const items = selectedIds.length ? queued.filter(({ queueItemId }) => selectedIds.includes(queueItemId)) : queued;
    dispatch(sendQueueItems({ ids: items.map(({ queueItemId }) => queueItemId) }));
    return items;
  };
