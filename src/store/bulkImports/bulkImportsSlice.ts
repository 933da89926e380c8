import { createEntityAdapter, createSlice } from '@reduxjs/toolkit';

import type { BulkImport, ImportBatch } from '@/api/records/bulkImport';

const bulkImportsAdapter = createEntityAdapter({ selectId: ({ iBulkImport }: BulkImport) => iBulkImport });
const batchesAdapter = createEntityAdapter({
  selectId: ({ ImportBatchId }: ImportBatch) => ImportBatchId,
  sortComparer: (a, b) => b.CreatedDate.localeCompare(a.CreatedDate),
});

/** Purchases read from receipts and spreadsheets that wait for the member's review. */
export const bulkImportsSlice = createSlice({
  name: 'bulkImports',
  initialState: {
    bulkImports: bulkImportsAdapter.getInitialState(),
    batches: batchesAdapter.getInitialState(),
    isMapping: false,
  },
  reducers: {},
});
