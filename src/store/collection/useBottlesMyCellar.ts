import { type AppDispatch, type RootState, useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { fetchWineBottlesThunk } from './bottleThunks';
import { selectBottlesStatus } from './cellarSelectors';
import { fetchBottlesOfWineThunk, fetchBottlesThunk, fetchDrinkabilityThunk } from './cellarThunks';

const update = (wineId: number) => async (dispatch: AppDispatch, getState: () => RootState) => {
  // Before the collection has come once, these bottles would pass for all of it.
  if (selectBottlesStatus(getState()) === 'succeeded') await dispatch(fetchBottlesOfWineThunk(wineId));
  await dispatch(fetchDrinkabilityThunk());
  await dispatch(fetchWineBottlesThunk(wineId));
  await dispatch(fetchWineByIdThunk(wineId));
  await dispatch(fetchBottlesThunk());
};

/**
 * After something new about a wine or its bottles has been saved: brings all that the service works out from it.
 * Nobody waits for it. The wine's bottles come first, since new ones show with this load only, and the whole collection
 * last, since it takes long.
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
