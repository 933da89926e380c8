import { holdSession } from '@/api/client/apiClient';
import type { RequestError } from '@/api/client/handleResponse';
import { isRefused, parseErrorResponse } from '@/api/client/refusals';
import type { AppDispatch } from '@/store/store';

import { fetchMyBottlesByWineThunk } from './bottleThunks';
import { fetchKnownBottlesOfWineThunk } from './cellarThunks';
import type { Bottle } from './model/bottles/bottle';

type BottlesToChange = {
  wineId: number;
  bottleIds: readonly number[];
  /** Whether one of the bottles is as the member wants it. Gets nothing for one that the member has no more. */
  isDone: (bottle: Bottle | undefined) => boolean;
};

/** What was done before is refused for its bottles, or without a word. A wrong field was wrong at the first try too. */
const mayBeDone = ({ data }: RequestError) =>
  parseErrorResponse(data).every(([field]) => field === 'inventory' || field === 'root');

/**
 * The service may have made a change although its answer was lost, and refuses it at the next try. After a failure the
 * bottles are loaded again, as they may have changed elsewhere too; unless they are as the member wants them, the failure
 * is passed on.
 */
export const settleRefusedChange =
  (change: Promise<unknown>, { wineId, bottleIds, isDone }: BottlesToChange) =>
  async (dispatch: AppDispatch): Promise<void> => {
    const checkSession = holdSession();
    const failure = await change.then(
      () => undefined,
      (reason: RequestError) => reason,
    );
    if (!failure) return;
    checkSession();
    const lists = dispatch(fetchKnownBottlesOfWineThunk(wineId));
    const look = dispatch(fetchMyBottlesByWineThunk(wineId));
    if (isRefused(failure) && failure.status !== 400) throw failure;
    const bottles = await look.unwrap().catch(() => undefined);
    if (!bottles) throw Object.assign(failure, { isUnclear: mayBeDone(failure) });
    if (!bottleIds.every((id) => isDone(bottles.find(({ iBottle }) => iBottle === id)))) throw failure;
    // The member hears of the change beside them.
    await lists;
  };
