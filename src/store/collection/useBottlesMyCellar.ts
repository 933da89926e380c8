import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { useAppDispatch } from '@/store/store';

import { fetchWineBottlesThunk } from './bottleThunks';
import { fetchBottlesThunk, fetchDrinkabilityThunk } from './cellarThunks';

/**
 * After something new about a wine or its bottles has been saved: brings all that the service works out from it.
 * Nobody waits for it. The collection comes first, since new bottles show there with this load only.
 */
export function useBottlesMyCellar({ wineId }: { wineId?: number }) {
  const dispatch = useAppDispatch();

  const getUpdateFn = () => async () => {
    if (!wineId) return false;
    await dispatch(fetchBottlesThunk());
    await dispatch(fetchDrinkabilityThunk());
    await dispatch(fetchWineBottlesThunk(wineId));
    await dispatch(fetchWineByIdThunk(wineId));
    return true;
  };

  return { getUpdateFn };
}
