import type { AppDispatch, RootState } from '@/store/store';

import { fetchBulkImportBatchesThunk, fetchBulkImportsThunk } from './bulkImportThunks';

/**
 * For a change that was refused or never answered: a part of it may be done, or the batch has changed elsewhere. Says
 * whether the lines are known again.
 */
export const reloadImports =
  (importBatchId: string) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<boolean> => {
    const batches = dispatch(fetchBulkImportBatchesThunk());
    // The lines of a batch that was opened meanwhile must stay.
    const isOpen = getState().bulkImports.openBatchId === importBatchId;
    const lines = isOpen ? await dispatch(fetchBulkImportsThunk(importBatchId)) : undefined;
    await batches;
    return lines?.meta.requestStatus === 'fulfilled';
  };
