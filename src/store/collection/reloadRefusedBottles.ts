import type { RequestError } from '@/api/client/handleResponse';
import type { AppDispatch } from '@/store/store';

import { fetchMyBottlesByWineThunk } from './bottleThunks';
import { fetchBottlesThunk } from './cellarThunks';

/**
 * Bottles that have changed already would be refused every time: the answer to an earlier request may have got lost.
 * Passes the failure on.
 */
export const reloadRefusedBottles = (wineId: number, failure: unknown) => (dispatch: AppDispatch) => {
  if ((failure as RequestError).status === 400) {
    void dispatch(fetchBottlesThunk());
    void dispatch(fetchMyBottlesByWineThunk(wineId));
  }
  throw failure;
};
