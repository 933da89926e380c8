import { useCallback, useEffect } from 'react';

import { useRunOnReturnToScreen } from '@/navigation/currentRoute/useRunOnReturnToScreen';
import { selectAllPurchases, selectBottlesByWineId } from '@/store/collection/bottlesSlice';
import { getWinePurchasesThunk } from '@/store/collection/bottleThunks';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { useLoadOnMount } from '@/store/useLoadOnMount';

import type { Flow } from './flows';
import { getPurchaseSections } from './purchaseSections';

/** The wine's purchases with their bottles. Refetched when the member returns to the screen. */
export function useWinePurchases(wineId: number, flow: Flow) {
  const dispatch = useAppDispatch();
  const bottles = useAppSelector((state) => selectBottlesByWineId(state, wineId));
  const purchases = useAppSelector(selectAllPurchases);

  const load = useCallback(async () => {
    const outcome = await dispatch(getWinePurchasesThunk(wineId));
    return getWinePurchasesThunk.fulfilled.match(outcome) && !!outcome.payload.purchases;
  }, [dispatch, wineId]);

  const { isLoading, hasFailed, retry, refresh } = useLoadOnMount(load);
  useRunOnReturnToScreen(() => void refresh());

  const listed = purchases.filter(({ iWine }) => iWine === wineId);
  const purchaseList = getPurchaseSections(listed, bottles, flow);

  const existing = new Set(listed.map(({ iPurchase }) => iPurchase));
  const unlisted = bottles.find(({ iPurchase }) => iPurchase && !existing.has(iPurchase))?.iPurchase;
  const isOutdated = !isLoading && existing.size > 0 && unlisted !== undefined;
  // A form that was closed while it was saving can create a purchase after the member has returned.
  useEffect(() => {
    if (isOutdated) void refresh();
  }, [isOutdated, unlisted, refresh]);

  return { isLoading, hasFailed, purchaseList, retry };
}
