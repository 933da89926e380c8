import { isConsumedBottle } from '@/constants/bottles';
import type { AppDispatch, RootState } from '@/store/store';

import { selectBottlesByIds } from './bottlesSlice';
import { fetchMyBottlesByWineThunk } from './bottleThunks';
import { fetchBottlesThunk } from './cellarThunks';
import type { Bottle } from './model/bottles/bottle';

type Sought = { wineId: number; bottleIds: readonly number[] };

/**
 * Gives those of the bottles that still are consumed. For edits of their consumption: the service would consume the
 * others anew, which were returned to the cellar meanwhile, maybe on another device.
 */
export const findConsumed =
  ({ wineId, bottleIds }: Sought) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Bottle[]> => {
    await dispatch(fetchMyBottlesByWineThunk(wineId)).unwrap();
    const consumed = selectBottlesByIds(getState(), bottleIds).filter(isConsumedBottle);
    if (consumed.length < bottleIds.length) void dispatch(fetchBottlesThunk());
    return consumed;
  };
