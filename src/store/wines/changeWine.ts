import { holdSession } from '@/api/client/apiClient';
import type { RequestError } from '@/api/client/handleResponse';
import { isRefused } from '@/api/client/refusals';
import type { Wine } from '@/api/records/wine';
import { noteChange } from '@/store/createAppThunk';
import type { AppDispatch } from '@/store/store';

import { fetchWineByIdThunk } from './wineThunks';

/**
 * Sends what the member thinks or notes about a wine. The service may have taken it although its answer was lost: the
 * wine tells, and with `isMade` the change succeeds after all. Fails too when the session has ended meanwhile.
 */
export const changeWine =
  (iWine: number, request: () => Promise<unknown>, isMade?: (wine: Wine) => boolean) =>
  async (dispatch: AppDispatch) => {
    const checkSession = holdSession();
    try {
      await request();
    } catch (failure) {
      checkSession();
      if (isRefused(failure as RequestError)) throw failure;
      noteChange('wines');
      const load = dispatch(fetchWineByIdThunk(iWine));
      if (!isMade?.(await load.unwrap())) throw failure;
    }
    checkSession();
  };
