import { noop } from 'es-toolkit/function/noop';

import { getSessionId } from '@/api/client/apiClient';
import { trackOutcome } from '@/api/client/trackOutcome';
import { ConsumptionTypeKey } from '@/constants/bottles';
import { consumeBottleInCellarThunk } from '@/store/collection/bottleThunks';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import type { AppDispatch, RootState } from '@/store/store';

import {
  selectAllConsumeBottleQueueItems,
  selectBottlesToReview,
  selectConsumeBottleQueueItemsByIds,
  setBottlesToReview,
  unlockQueueItems,
} from '../actionQueueSlice';
import { getConsumeBottlesPayload } from './queuePayloads';
import { sendParts } from './sendParts';
import { lockItems } from './lockItems';

/**
 * Marks the bottles of the selected queue items as consumed, by default those of all items. Continues when its screen
 * closes, and checks the outcome of failed requests before it resolves. Returns `undefined` when there is nothing to
 * report: an earlier submission is still running, or the member has signed out.
 */
export const consumeQueuedBottles =
  (selectedIds?: readonly string[]) => async (dispatch: AppDispatch, getState: () => RootState) => {
    const session = getSessionId();
    const items = dispatch(lockItems(selectAllConsumeBottleQueueItems(getState()), selectedIds));
    if (!items) return undefined;

    const groups = getConsumeBottlesPayload(items, selectDefaultCurrencyCode(getState()));
    const parts = groups.map(({ wineId, queueItemIds, ...payload }) => ({
      ids: queueItemIds,
      send: async (dispatch: AppDispatch) => {
        await dispatch(consumeBottleInCellarThunk({ wineId, payload })).unwrap();
      },
    }));
    const failed = await dispatch(sendParts(parts, session));
    const isOver = () => getSessionId() !== session;
    // Removes bottles from the queue that a request without a response, or another device, has consumed.
    if (failed.length && !isOver()) {
      // Once it has loaded, the outcome is clear.
      await trackOutcome(failed, () => dispatch(fetchBottlesThunk()).unwrap()).catch(noop);
    }
    dispatch(unlockQueueItems({ ids: failed, areDone: false }));
    if (isOver()) return undefined;

    const left = selectConsumeBottleQueueItemsByIds(getState(), failed);
    // Only the ids, because they go into the URL of the next screen.
    const bottles = items.flatMap(({ iWine, iBottles }) =>
      iBottles
        .filter((iBottle) => !left.some((item) => item.iBottles.includes(iBottle)))
        .map((iBottle) => ({ iWine, iBottle })),
    );
    const drunk = items.filter(
      ({ consumptionType, queueItemId }) =>
        consumptionType === ConsumptionTypeKey.DRANK_FROM_CELLAR &&
        !left.some((item) => item.queueItemId === queueItemId),
    );
    const hasFailed = left.length > 0;
    const earlier = selectBottlesToReview(getState());
    const count = earlier.uncounted + bottles.length;
    dispatch(
      setBottlesToReview({
        bottles: [...earlier.bottles, ...bottles],
        wineIds: [...earlier.wineIds, ...drunk.map(({ iWine }) => iWine)],
        uncounted: hasFailed ? count : 0,
      }),
    );
    return { count, hasFailed };
  };

/** Returns the bottles consumed since the last review prompt, and clears them. */
export const popBottlesToReview = () => (dispatch: AppDispatch, getState: () => RootState) => {
  const toReview = selectBottlesToReview(getState());
  dispatch(setBottlesToReview({ bottles: [], wineIds: [], uncounted: 0 }));
  return toReview;
};
