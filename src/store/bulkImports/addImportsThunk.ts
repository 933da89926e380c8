import { isClientError } from '@/api/client/errorResponses';
import { fetchBottlesThunk, fetchDrinkabilityThunk } from '@/store/collection/cellarThunks';
import { createAppThunk } from '@/store/createAppThunk';

import { importBulkImportsThunk, importImportBatchThunk } from './bulkImportThunks';
import { isMappedImport } from './model/importLines';
import { reloadImports } from './reloadImports';

type ImportRequest = {
  importBatchId: string;
  /** Default: all identified lines of the batch. */
  bulkImportIds?: number[];
};

/** Lines that a request without a response may have added: the service then rejects the retry. */
const unclearIds = new Set<number>();

/** Adds lines to the cellar, and refetches what that has changed. */
export const addImportsThunk = createAppThunk(
  'bulkImports/addImports',
  async ({ importBatchId, bulkImportIds }: ImportRequest, { dispatch, getState }) => {
    const readLines = () => Object.values(getState().bulkImports.bulkImports.entities);
    const ids = bulkImportIds ?? readLines().flatMap((line) => (isMappedImport(line) ? line.iBulkImport : []));
    const outcome = await (bulkImportIds
      ? dispatch(importBulkImportsThunk({ importBatchId, bulkImportIds }))
      : dispatch(importImportBatchThunk({ importBatchId })));
    void dispatch(fetchBottlesThunk());
    void dispatch(fetchDrinkabilityThunk());
    const reload = dispatch(reloadImports(importBatchId));
    if (!('error' in outcome)) return;

    if (!isClientError(outcome.error)) ids.forEach((id) => unclearIds.add(id));
    // If the response was lost but the lines are gone, they were added.
    const mayBeAdded = ids.every((id) => unclearIds.has(id)) && (await reload);
    if (!mayBeAdded || readLines().some(({ iBulkImport }) => ids.includes(iBulkImport))) throw outcome.error;
  },
);
