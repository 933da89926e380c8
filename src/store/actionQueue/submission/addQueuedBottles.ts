import { groupBy } from 'es-toolkit/array/groupBy';
import { sortBy } from 'es-toolkit/array/sortBy';

import { getSessionId } from '@/api/client/apiClient';
import { BottleState } from '@/constants/bottles';
import { addBottleThunk, consumeBottleNotInCellarThunk } from '@/store/collection/bottleThunks';
import { fetchBottlesThunk, fetchDrinkabilityThunk } from '@/store/collection/cellarThunks';
import { getAddBottlesPayload } from '@/store/collection/model/bottleForms/buyingPayloads';
import type { AppDispatch, RootState } from '@/store/store';

import { selectAllAddBottleQueueItems, unlockQueueItems } from '../actionQueueSlice';
import type { AddBottleQueueItem } from '../queueItems';
import { getAddAndConsumeWinePayload } from './queuePayloads';
import { sendParts } from './sendParts';
import { lockItems } from './lockItems';

async function loadCollection(dispatch: AppDispatch) {
  await dispatch(fetchBottlesThunk());
  await dispatch(fetchDrinkabilityThunk());
}

/** Alternates the wines: requests for one wine wait for each other, and would block those for other wines. */
function interleaveWines(items: readonly AddBottleQueueItem[]) {
  const byWine = groupBy(items, ({ iWine }) => iWine);
  return sortBy(items, [(item) => byWine[item.iWine]!.indexOf(item)]);
}

/**
 * Adds the bottles of the selected queue items to the collection, by default those of all items. Continues when its
 * screen closes. Returns `undefined` when there is nothing to report: an earlier submission is still running, or the
 * member has signed out.
 */
export const addQueuedBottles =
  (selectedIds?: readonly string[]) => async (dispatch: AppDispatch, getState: () => RootState) => {
    const session = getSessionId();
    const queued = selectAllAddBottleQueueItems(getState());
    const items = dispatch(lockItems(queued, selectedIds));
    if (!items) return undefined;
    let bottles = 0;

    const consume = async (item: AddBottleQueueItem, dispatch: AppDispatch) => {
      const payload = getAddAndConsumeWinePayload(item);
      await dispatch(consumeBottleNotInCellarThunk({ id: item.queueItemId, wineId: item.iWine, payload })).unwrap();
      bottles += 1;
    };
    const add = async (item: AddBottleQueueItem, dispatch: AppDispatch) => {
      const payload = getAddBottlesPayload(item);
      const added = await dispatch(addBottleThunk({ id: item.queueItemId, wineId: item.iWine, payload })).unwrap();
      // Empty if the response didn't list the bottles, and looking them up failed.
      bottles += added.length || payload.quantity;
    };
    const sendEach = (batch: AddBottleQueueItem[], send: typeof add) =>
      dispatch(
        sendParts(
          interleaveWines(batch).map((item) => ({ ids: [item.queueItemId], send: (dispatch) => send(item, dispatch) })),
          session,
        ),
      );

    const isConsumed = ({ status }: AddBottleQueueItem) => status === BottleState.CONSUMED;
    const failed = [
      ...(await sendEach(items.filter(isConsumed), consume)),
      ...(await sendEach(
        items.filter((item) => !isConsumed(item)),
        add,
      )),
    ];
    dispatch(unlockQueueItems({ ids: failed, areDone: false }));
    if (getSessionId() !== session) return undefined;
    void dispatch(loadCollection);
    return { bottles, hasFailed: failed.length > 0, isQueueSent: items.length === queued.length };
  };
