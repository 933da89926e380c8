import { isRefused } from '@/api/client/refusals';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { createAppThunk } from '@/store/createAppThunk';

import { importBulkImportsThunk, importImportBatchThunk } from './bulkImportThunks';
import { isMappedImport } from './model/importLines';
import { reloadImports } from './reloadImports';

type Wanted = {
  importBatchId: string;
  /** Default: all identified lines of the batch. */
  bulkImportIds?: number[];
};

/** Lines that a request without a response may have added: the service then refuses the retry. */
const unclearIds = new Set<number>();

/** Adds lines to the cellar, and refetches what that has changed. */
export const addImportsThunk = createAppThunk(
  'bulkImports/addImports',
  async ({ importBatchId, bulkImportIds }: Wanted, { dispatch, getState }) => {
    const readLines = () => Object.values(getState().bulkImports.bulkImports.entities);
    const wanted = bulkImportIds ?? readLines().flatMap((line) => (isMappedImport(line) ? line.iBulkImport : []));
    const outcome = await (bulkImportIds
      ? dispatch(importBulkImportsThunk({ importBatchId, bulkImportIds }))
      : dispatch(importImportBatchThunk({ importBatchId })));
    void dispatch(fetchBottlesThunk());
    const reload = dispatch(reloadImports(importBatchId));
    if (!('error' in outcome)) return;

    if (!isRefused(outcome.error)) wanted.forEach((id) => unclearIds.add(id));
    // If the response was lost but the lines are gone, they were added.
    const isKnown = wanted.every((id) => unclearIds.has(id)) && (await reload);
    if (!isKnown || readLines().some(({ iBulkImport }) => wanted.includes(iBulkImport))) throw outcome.error;
  },
);
