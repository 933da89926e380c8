import {
  deleteBulkImport,
  editBulkImports,
  fetchBulkImport,
  fetchBulkImportBatches,
  fetchBulkImports,
  importBatchImport,
  importBulkImports,
  mapBulkImport,
} from '@/api/bulkImports';
import type { BulkImportEdit } from '@/api/records/bulkImport';
import { createAppThunk } from '@/store/createAppThunk';

import { isMappedImport } from './model/importLines';

const reads = { reads: ['imports'] } as const;
const changes = { changes: ['imports'] } as const;
const fillsCellar = { changes: ['imports', 'bottles'] } as const;

export const fetchBulkImportBatchesThunk = createAppThunk(
  'bulkImports/fetchBulkImportBatchesThunk',
  async () => (await fetchBulkImportBatches()).rows,
  reads,
);

export const fetchBulkImportsThunk = createAppThunk(
  'bulkImports/fetchBulkImportsThunk',
  async (importBatchId: string) => (await fetchBulkImports(importBatchId)).rows,
  reads,
);

export const fetchBulkImportThunk = createAppThunk('bulkImports/fetchBulkImportThunk', fetchBulkImport, reads);

export const editBulkImportsThunk = createAppThunk(
  'bulkImports/editBulkImportsThunk',
  async (body: { imports: BulkImportEdit[] }) => (await editBulkImports(body)).data,
  changes,
);

export const deleteBulkImportThunk = createAppThunk(
  'bulkImports/deleteBulkImportThunk',
  async (id: number) => {
    await deleteBulkImport(id);
    return id;
  },
  changes,
);

export const mapBulkImportThunk = createAppThunk('bulkImports/mapBulkImportThunk', mapBulkImport, changes);

export const importBulkImportsThunk = createAppThunk(
  'bulkImports/importBulkImportsThunk',
  async (lines: { importBatchId: string; bulkImportIds: number[] }) => {
    await importBulkImports(lines.bulkImportIds);
    return lines;
  },
  fillsCellar,
);

/** Adds a batch to the cellar, except for its unidentified lines. */
export const importImportBatchThunk = createAppThunk(
  'bulkImports/importImportsBatchThunk',
  async ({ importBatchId }: { importBatchId: string }, { getState }) => {
    const { ids, entities } = getState().bulkImports.bulkImports;
    const bulkImportIds = ids.filter((id) => {
      const line = entities[id];
      return line?.ImportBatchId === importBatchId && isMappedImport(line);
    });
    await importBatchImport(importBatchId);
    return { bulkImportIds };
  },
  fillsCellar,
);
