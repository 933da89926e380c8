import { createEntityAdapter, createSelector, createSlice, isAnyOf, isAsyncThunkAction } from '@reduxjs/toolkit';
import { omit } from 'es-toolkit/object/omit';
import { pick } from 'es-toolkit/object/pick';

import { matchFields, type BulkImport, type ImportBatch } from '@/api/records/bulkImport';
import type { RootState } from '@/store/store';
import { compareTexts } from '@/utils/texts/textOrder';

import { addImportsThunk } from './addImportsThunk';
import {
  deleteBulkImportThunk,
  editBulkImportsThunk,
  fetchBulkImportBatchesThunk,
  fetchBulkImportsThunk,
  fetchBulkImportThunk,
  importBulkImportsThunk,
  importImportBatchThunk,
  mapBulkImportThunk,
} from './bulkImportThunks';
import { sortBulkImports } from './model/importLines';

const bulkImportsAdapter = createEntityAdapter({
  selectId: ({ iBulkImport }: BulkImport) => iBulkImport,
  sortComparer: sortBulkImports,
});
const batchesAdapter = createEntityAdapter({
  selectId: ({ ImportBatchId }: ImportBatch) => ImportBatchId,
  sortComparer: (a, b) => compareTexts(b.CreatedDate, a.CreatedDate),
});

const initialState = {
  /** The lines of the batch that was opened last. */
  bulkImports: bulkImportsAdapter.getInitialState(),
  batches: batchesAdapter.getInitialState(),
  /** Line changes in flight, and how many of them change the wine. */
  pendingChanges: 0,
  pendingMappings: 0,
  /** The requests for each list since the one that was answered last. Responses to earlier ones are stale. */
  newerRequests: { bulkImports: [] as string[], batches: [] as string[] },
  openBatchId: undefined as string | undefined,
  /** The batches from which lines are being added to the cellar. */
  importingBatches: [] as string[],
};

type BulkImportsState = typeof initialState;

/** Whether no newer response has arrived. */
function isNewestResponse(newerRequests: string[], requestId: string) {
  const index = newerRequests.indexOf(requestId);
  newerRequests.splice(0, index + 1);
  return index >= 0;
}

function removeFromBatch({ batches }: BulkImportsState, id: string | undefined, lines: number) {
  const batch = id === undefined ? undefined : batches.entities[id];
  if (!batch) return;
  const ImportCount = batch.ImportCount - lines;
  if (ImportCount > 0) batchesAdapter.updateOne(batches, { id: batch.ImportBatchId, changes: { ImportCount } });
  else batchesAdapter.removeOne(batches, batch.ImportBatchId);
}

/**
 * Merges the response to a change. Responses to two changes of a line can arrive in either order, so each updates only
 * its own part: the wine, or everything else. A line that was removed or imported in the meantime isn't restored.
 */
function mergeResponse(
  { bulkImports }: BulkImportsState,
  iBulkImport: number,
  merge: (cached: BulkImport) => BulkImport,
) {
  const cached = bulkImports.entities[iBulkImport];
  if (cached) bulkImportsAdapter.setOne(bulkImports, merge(cached));
}

const isMapping = isAsyncThunkAction(mapBulkImportThunk);

/** Imported purchases from receipts and spreadsheets, pending the member's review. */
export const bulkImportsSlice = createSlice({
  name: 'bulkImports',
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(fetchBulkImportBatchesThunk.pending, (state, { meta }) => {
        state.newerRequests.batches.push(meta.requestId);
      })
      .addCase(fetchBulkImportBatchesThunk.fulfilled, ({ batches, newerRequests }, { payload, meta }) => {
        if (isNewestResponse(newerRequests.batches, meta.requestId)) batchesAdapter.setAll(batches, payload);
      })
      .addCase(fetchBulkImportsThunk.pending, (state, { meta }) => {
        if (state.openBatchId !== meta.arg) state.newerRequests.bulkImports = [];
        state.newerRequests.bulkImports.push(meta.requestId);
        state.openBatchId = meta.arg;
      })
      .addCase(fetchBulkImportsThunk.fulfilled, ({ bulkImports, batches, newerRequests }, { payload, meta }) => {
        if (!payload.length) batchesAdapter.removeOne(batches, meta.arg);
        if (isNewestResponse(newerRequests.bulkImports, meta.requestId))
          bulkImportsAdapter.setAll(bulkImports, payload);
      })
      .addCase(fetchBulkImportThunk.fulfilled, ({ bulkImports }, { payload }) => {
        if (payload) bulkImportsAdapter.setOne(bulkImports, payload);
      })
      .addCase(editBulkImportsThunk.fulfilled, (state, { payload }) => {
        for (const line of payload) {
          mergeResponse(state, line.iBulkImport, (cached) => ({
            ...omit(line, matchFields),
            ...pick(cached, matchFields),
          }));
        }
      })
      .addCase(deleteBulkImportThunk.fulfilled, (state, { payload: id }) => {
        removeFromBatch(state, state.bulkImports.entities[id]?.ImportBatchId, 1);
        bulkImportsAdapter.removeOne(state.bulkImports, id);
      })
      .addCase(mapBulkImportThunk.fulfilled, (state, { payload }) => {
        if (payload)
          mergeResponse(state, payload.iBulkImport, (cached) => ({ ...omit(cached, matchFields), ...payload }));
      })
      .addCase(addImportsThunk.pending, (state, { meta }) => {
        state.importingBatches.push(meta.arg.importBatchId);
      })
      .addMatcher(
        isAsyncThunkAction(editBulkImportsThunk, deleteBulkImportThunk, mapBulkImportThunk),
        (state, action) => {
          const step = action.meta.requestStatus === 'pending' ? 1 : -1;
          state.pendingChanges += step;
          if (isMapping(action)) state.pendingMappings += step;
        },
      )
      .addMatcher(isAnyOf(addImportsThunk.fulfilled, addImportsThunk.rejected), (state, { meta }) => {
        state.importingBatches = state.importingBatches.filter((id) => id !== meta.arg.importBatchId);
      })
      .addMatcher(
        isAnyOf(importBulkImportsThunk.fulfilled, importImportBatchThunk.fulfilled),
        (state, { payload: { bulkImportIds }, meta }) => {
          bulkImportsAdapter.removeMany(state.bulkImports, bulkImportIds);
          removeFromBatch(state, meta.arg.importBatchId, bulkImportIds.length);
        },
      );
  },
});

const selectLines = ({ bulkImports }: RootState) => bulkImports.bulkImports;

export const { selectAll: selectBulkImports, selectById: selectBulkImportById } =
  bulkImportsAdapter.getSelectors(selectLines);

export const { selectAll: selectImportBatches, selectById: selectImportBatchById } = batchesAdapter.getSelectors(
  ({ bulkImports }: RootState) => bulkImports.batches,
);

export const selectBulkImportsByBatchId = createSelector(
  [selectBulkImports, (_: RootState, importBatchId: string) => importBatchId],
  (lines, importBatchId) => lines.filter(({ ImportBatchId }) => ImportBatchId === importBatchId),
);

/** One entry per id, `undefined` for a line that isn't loaded. */
export const selectBulkImportsByIds = createSelector(
  [(state: RootState) => selectLines(state).entities, (_: RootState, ids: readonly number[]) => ids],
  (entities, ids) => ids.map((id): BulkImport | undefined => entities[id]),
);

/** Whether lines are being added to the cellar, even if that was started on an earlier visit to the batch. */
export const selectIsBatchImporting = ({ bulkImports }: RootState, importBatchId: string) =>
  bulkImports.importingBatches.includes(importBatchId);

export const selectIsMapping = ({ bulkImports }: RootState) => bulkImports.pendingMappings > 0;

/** Until the changes are saved, adding lines to the cellar could use their old values. */
export const selectAreLinesChanging = ({ bulkImports }: RootState) => bulkImports.pendingChanges > 0;
