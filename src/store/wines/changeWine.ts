import { sendAndCheck } from '@/api/client/sendAndCheck';
import type { Wine } from '@/api/records/wine';
import { noteChange } from '@/store/createAppThunk';
import type { AppDispatch } from '@/store/store';

import { fetchWineByIdThunk } from './wineThunks';

/** Sends what the member thinks or notes about a wine, whose record shows whether that was saved. */
export const changeWine =
  (iWine: number, send: () => Promise<unknown>, isMade: (wine: Wine) => boolean) => (dispatch: AppDispatch) =>
    sendAndCheck(send, async () => {
      noteChange('wines');
      return isMade(await dispatch(fetchWineByIdThunk(iWine)).unwrap());
    });
