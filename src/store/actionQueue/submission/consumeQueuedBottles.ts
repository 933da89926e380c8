import { getSessionId } from '@/api/client/apiClient';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { consumeBottleInCellarThunk } from '@/store/collection/bottleThunks';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import type { AppDispatch, RootState } from '@/store/store';

import {
  selectAllConsumeBottleQueueItems,
  selectBottlesToReview,
  setBottlesToReview,
  settleQueueItems,
  updateQueueItems,
  type DrunkBottles,
} from '../actionQueueSlice';
import type { ConsumeBottleQueueItem } from '../queueItems';
import { getConsumeBottlesPayload, type QueuedConsumption } from './queuePayloads';
import { sendParts } from './sendParts';
import { takeItems } from './takeItems';

const getId = ({ queueItemId }: ConsumeBottleQueueItem) => queueItemId;

/** Their bottles may be consumed all the same: by a request whose answer was lost, or on another device. */
const failedItems = new Set<string>();

/** Takes out what is consumed or gone by now. Fails when that can't be told. */
const sortOut =
  (items: readonly ConsumeBottleQueueItem[]) => async (dispatch: AppDispatch, getState: () => RootState) => {
    const consumed: DrunkBottles['bottles'] = [];
    if (!items.some((item) => failedItems.has(getId(item)))) return { left: items, consumed };

    await dispatch(fetchBottlesThunk()).unwrap();
    const { entities } = getState().mycellar.bottles;
    const left = items.map((item) => {
      const known = item.iBottles.flatMap((iBottle) => entities[iBottle] ?? []);
      const held = known.filter(({ bottleState }) => bottleState !== BottleState.CONSUMED);
      for (const { iWine, iBottle } of known.filter((bottle) => !held.includes(bottle)))
        consumed.push({ iWine, iBottle });
      return { ...item, iBottles: held.map(({ iBottle }) => iBottle), bottles: held };
    });
    const isDone = ({ iBottles }: ConsumeBottleQueueItem) => !iBottles.length;
    dispatch(settleQueueItems({ ids: left.filter(isDone).map(getId), areDone: true }));
    items.forEach((item) => failedItems.delete(getId(item)));
    return { left: left.filter((item) => !isDone(item)), consumed };
  };

/** Gives the bottles in the order of the requests. */
const consume = (groups: readonly QueuedConsumption[], session: string) => async (dispatch: AppDispatch) => {
  const answers: DrunkBottles['bottles'][] = groups.map(() => []);
  const parts = groups.map(({ wineId, queueItemIds, ...payload }, index) => ({
    ids: queueItemIds,
    send: async (dispatch: AppDispatch) => {
      answers[index] = (await dispatch(consumeBottleInCellarThunk({ wineId, payload })).unwrap()) ?? [];
    },
  }));
  const failed = await dispatch(sendParts(parts, session));
  failed.forEach((id) => failedItems.add(id));
  return { consumed: answers.flat(), failed };
};

/**
 * Marks the queued bottles as consumed, or those of the selected items. It goes on when its screen closes, and has ended
 * once it is known what became of all of them. Gives nothing when there is nothing to tell: an earlier submission still
 * runs, or the member has signed out.
 */
export const consumeQueuedBottles =
  (selectedIds?: readonly string[]) => async (dispatch: AppDispatch, getState: () => RootState) => {
    const session = getSessionId();
    const items = dispatch(takeItems(selectAllConsumeBottleQueueItems(getState()), selectedIds));
    if (!items) return undefined;

    const isOver = () => getSessionId() !== session;
    const sorted = await dispatch(sortOut(items)).catch(() => undefined);
    const groups = getConsumeBottlesPayload(sorted?.left ?? [], selectDefaultCurrencyCode(getState()));
    const outcome = await dispatch(consume(groups, session));
    const unclear = items.filter((item) => outcome.failed.includes(getId(item)));
    const settled = isOver() ? undefined : await dispatch(sortOut(unclear)).catch(() => undefined);
    dispatch(settleQueueItems({ ids: items.map(getId), areDone: false }));
    if (isOver()) return undefined;
    // While they were under way, no load has taken out the bottles that were drunk elsewhere.
    const left = (settled ?? sorted)?.left ?? [];
    dispatch(
      updateQueueItems(
        left.map(({ queueItemId, iBottles, bottles }) => ({ id: queueItemId, changes: { iBottles, bottles } })),
      ),
    );

    const failed = settled ? settled.left.map(getId) : outcome.failed;
    // No more than this belongs into the address of the screen that follows.
    const bottles = [...(sorted?.consumed ?? []), ...outcome.consumed, ...(settled?.consumed ?? [])].map(
      ({ iWine, iBottle }) => ({ iWine, iBottle }),
    );
    const drunk = items.filter(
      (item) =>
        item.consumptionType === ConsumptionTypeKey.DRANK_FROM_CELLAR &&
        !failed.includes(getId(item)) &&
        bottles.some(({ iWine }) => iWine === item.iWine),
    );
    const earlier = selectBottlesToReview(getState());
    dispatch(
      setBottlesToReview({
        bottles: [...earlier.bottles, ...bottles],
        wineIds: [...earlier.wineIds, ...drunk.map(({ iWine }) => iWine)],
      }),
    );
    return { count: bottles.length, hasFailed: !sorted || failed.length > 0 };
  };

/** Gives what was drunk since the member was asked for reviews the last time. */
export const takeBottlesToReview = () => (dispatch: AppDispatch, getState: () => RootState) => {
  const toReview = selectBottlesToReview(getState());
  dispatch(setBottlesToReview({ bottles: [], wineIds: [] }));
  return toReview;
};
