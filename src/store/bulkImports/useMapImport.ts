import { useSnackbar } from '@/store/messages/useSnackbar';
import { store, useAppDispatch } from '@/store/store';

import { selectBulkImportById } from './bulkImportsSlice';
import { mapBulkImportThunk } from './bulkImportThunks';
import { reloadImports } from './reloadImports';

/** Changes the wine of an imported line. On failure, the line keeps its wine, and the batch is refetched. */
export function useMapImport() {
  const { sendSaveError } = useSnackbar();
  const dispatch = useAppDispatch();

  return async (match: { bulkImportId: number; iWine: number }) => {
    const { meta, payload } = await dispatch(mapBulkImportThunk(match));
    if (payload) return;
    if (meta.requestStatus === 'rejected') sendSaveError();
    const line = selectBulkImportById(store.getState(), match.bulkImportId);
    if (line) await dispatch(reloadImports(line.ImportBatchId));
  };
}
