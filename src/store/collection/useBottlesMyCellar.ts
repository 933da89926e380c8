import { markStale } from '@/store/createAppThunk';
import { type AppDispatch, type RootState, useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { fetchWineBottlesThunk } from './bottleThunks';
import { selectBottlesStatus } from './cellarSelectors';
import { fetchBottlesOfWineThunk, fetchDrinkabilityThunk, refetchBottles } from './cellarThunks';

const update = (wineId: number) => async (dispatch: AppDispatch, getState: () => RootState) => {
  markStale('bottles');
  // Before the collection has loaded, these bottles would be taken for all of it.
  if (selectBottlesStatus(getState()) === 'succeeded') await dispatch(fetchBottlesOfWineThunk(wineId));
  await dispatch(fetchDrinkabilityThunk());
  await dispatch(fetchWineBottlesThunk(wineId));
  await dispatch(fetchWineByIdThunk(wineId));
  await dispatch(refetchBottles());
};

/**
 * After a saved change: refetches everything that the service computes from a wine and its bottles, in the background.
 * The wine's bottles come first, because new ones only show after this request, and the whole collection last, because
 * it takes long.
 */
export function useBottlesMyCellar({ wineId }: { wineId?: number }) {
  const dispatch = useAppDispatch();

  const getUpdateFn = () => async () => {
    if (!wineId) return false;
    await dispatch(update(wineId));
    return true;
  };

  return { getUpdateFn };
}
