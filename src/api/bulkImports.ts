import { withDefault, page } from '@/utils/parsing/schema';

import { apiClient } from './client/apiClient';
import { readResponse, checkResponse } from './client/handleResponse';
import { path } from './client/path';
import { retryOnce } from './client/retryOnce';
import { ignoreNotFound } from './client/errorResponses';
import { editedLines, importBatch, importLine, matchedLine, type BulkImportEdit } from './records/bulkImport';

/** Required for both lists, although the service returns imports of every source. */
const Source = 'BRISK';

export const fetchBulkImportBatches = () =>
  readResponse(apiClient.get('/bulk-imports/batches', { Source }), page(importBatch));

export const fetchBulkImports = (ImportBatchId: string) =>
  readResponse(apiClient.get('/bulk-imports', { Source, ImportBatchId }), page(importLine));

export const fetchBulkImport = (id: number) =>
  readResponse(apiClient.get(path`/bulk-imports/${id}`), withDefault(importLine, null));

export const editBulkImports = (body: { imports: BulkImportEdit[] }) =>
  retryOnce(
    'imports',
    () => readResponse(apiClient.patch('/bulk-imports', body), withDefault(editedLines, { data: [] })),
    { isReplaceable: false },
  );

export const deleteBulkImport = (id: number) =>
  checkResponse(apiClient.delete(path`/bulk-imports/${id}`)).catch(ignoreNotFound);

export const mapBulkImport = ({ bulkImportId, iWine }: { bulkImportId: number; iWine: number }) =>
  retryOnce(`import ${bulkImportId}`, () =>
    readResponse(apiClient.post(path`/bulk-imports/${bulkImportId}/map`, { iWine }), withDefault(matchedLine, null)),
  );

const importIntoCellar = (body: { BulkImportIds: number[] } | { ImportBatchIds: string[] }) =>
  checkResponse(apiClient.post('/bulk-imports/batches/import', body));

export const importBulkImports = (BulkImportIds: number[]) => importIntoCellar({ BulkImportIds });

export const importBatchImport = (importBatchId: string) => importIntoCellar({ ImportBatchIds: [importBatchId] });
