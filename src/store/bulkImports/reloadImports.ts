import type { AppDispatch, RootState } from '@/store/store';

import { fetchBulkImportBatchesThunk, fetchBulkImportsThunk } from './bulkImportThunks';

/**
 * Refetches a batch after a change: a failed one may have been applied in part, or the batch was changed elsewhere.
 * Resolves to whether the lines were refetched.
 */
export const reloadImports =
  (importBatchId: string) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<boolean> => {
    const batches = dispatch(fetchBulkImportBatchesThunk());
    // If another batch has been opened since, its lines must stay.
    const isOpen = getState().bulkImports.openBatchId === importBatchId;
    const lines = isOpen ? await dispatch(fetchBulkImportsThunk(importBatchId)) : undefined;
    await batches;
    return lines?.meta.requestStatus === 'fulfilled';
  };
