import { useIntl } from 'react-intl';

import { sendMessage } from '@/store/messages/sendMessage';
import { snackbarMessages } from '@/store/messages/useSnackbar';
import { store, useAppDispatch } from '@/store/store';

import { selectBulkImportById } from './bulkImportsSlice';
import { mapBulkImportThunk } from './bulkImportThunks';
import { reloadImports } from './reloadImports';

/** Gives the function that gives an imported line another wine. Whoever shows the line keeps its wine after a failure. */
export function useMapImport() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();

  return async (match: { bulkImportId: number; iWine: number }) => {
    const { meta, payload } = await dispatch(mapBulkImportThunk(match));
    if (payload) return;
    if (meta.requestStatus === 'rejected') {
      sendMessage({ type: 'error', position: 'top', message: formatMessage(snackbarMessages.saveError) });
    }
    const line = selectBulkImportById(store.getState(), match.bulkImportId);
    if (line) await dispatch(reloadImports(line.ImportBatchId));
  };
}
