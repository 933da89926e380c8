import { isConsumedBottle } from '@/constants/bottles';
import type { AppDispatch, RootState } from '@/store/store';

import { selectBottlesByIds } from './bottlesSlice';
import { fetchMyBottlesByWineThunk } from './bottleThunks';
import { fetchBottlesThunk } from './cellarThunks';
import type { Bottle } from './model/bottles/bottle';

type ConsumedQuery = { wineId: number; bottleIds: readonly number[] };

/**
 * Returns those of the bottles that are still consumed, for edits of their consumption. The others have been returned
 * to the cellar, maybe on another device, and the service would consume them again.
 */
export const findConsumed =
  ({ wineId, bottleIds }: ConsumedQuery) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Bottle[]> => {
    await dispatch(fetchMyBottlesByWineThunk(wineId)).unwrap();
    const consumed = selectBottlesByIds(getState(), bottleIds).filter(isConsumedBottle);
    if (consumed.length < bottleIds.length) void dispatch(fetchBottlesThunk());
    return consumed;
  };
