import { holdSession } from '@/api/client/apiClient';
import type { RequestError } from '@/api/client/handleResponse';
import { isRefused } from '@/api/client/refusals';
import { noteChange } from '@/store/createAppThunk';
import type { AppDispatch } from '@/store/store';

import { fetchWineByIdThunk } from './wineThunks';

/**
 * Sends what the member thinks or notes about a wine. The service may have taken it although its answer was lost: the
 * wine tells. Fails too when the session has ended meanwhile.
 */
export const changeWine = (iWine: number, request: () => Promise<unknown>) => async (dispatch: AppDispatch) => {
  const checkSession = holdSession();
  try {
    await request();
  } catch (failure) {
    checkSession();
    if (!isRefused(failure as RequestError)) {
      noteChange('wines');
      void dispatch(fetchWineByIdThunk(iWine));
    }
    throw failure;
  }
  checkSession();
};
