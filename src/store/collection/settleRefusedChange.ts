import type { RequestError } from '@/api/client/handleResponse';
import type { AppDispatch } from '@/store/store';

import { fetchMyBottlesByWineThunk } from './bottleThunks';
import { fetchBottlesThunk } from './cellarThunks';
import type { Bottle } from './model/bottles/bottle';

type RefusedChange = {
  wineId: number;
  bottleIds: readonly number[];
  /** Gets those of the bottles that the member still has, as they are now. */
  isDone: (bottles: readonly Bottle[]) => boolean;
};

/**
 * The service refuses a change that an earlier request has made although its answer was lost. The bottles are loaded
 * again; unless they are as the member wants them, the failure is passed on.
 */
export const settleRefusedChange =
  (failure: unknown, { wineId, bottleIds, isDone }: RefusedChange) =>
  async (dispatch: AppDispatch) => {
    if ((failure as RequestError).status !== 400) throw failure;
    void dispatch(fetchBottlesThunk());
    const bottles = await dispatch(fetchMyBottlesByWineThunk(wineId))
      .unwrap()
      .catch(() => undefined);
    if (!bottles || !isDone(bottles.filter(({ iBottle }) => bottleIds.includes(iBottle)))) throw failure;
  };
