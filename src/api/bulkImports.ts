import { or, page } from '@/utils/answers/reading';

import { apiClient } from './client/apiClient';
import { readAnswer, readBody } from './client/handleResponse';
import { path } from './client/path';
import { acceptGone } from './client/refusals';
import { editedLines, importBatch, importLine, matchedLine, type BulkImportEdit } from './records/bulkImport';

/** The service wants it with both lists, and still sends imports of every source. */
const Source = 'BRISK';

export const fetchBulkImportBatches = () =>
  readAnswer(apiClient.get('/bulk-imports/batches', { Source }), page(importBatch));

export const fetchBulkImports = (ImportBatchId: string) =>
  readAnswer(apiClient.get('/bulk-imports', { Source, ImportBatchId }), page(importLine));

export const fetchBulkImport = (id: number) =>
  readAnswer(apiClient.get(path`/bulk-imports/${id}`), or(importLine, null));

export const editBulkImports = (body: { imports: BulkImportEdit[] }) =>
  readAnswer(apiClient.patch('/bulk-imports', body), or(editedLines, { data: [] }));

export const deleteBulkImport = (id: number) => readBody(apiClient.delete(path`/bulk-imports/${id}`)).catch(acceptGone);

/** Tells the service which wine a line is about. */
export const mapBulkImport = ({ bulkImportId, iWine }: { bulkImportId: number; iWine: number }) =>
  readAnswer(apiClient.post(path`/bulk-imports/${bulkImportId}/map`, { iWine }), or(matchedLine, null));

const importIntoCellar = (body: { BulkImportIds: number[] } | { ImportBatchIds: string[] }) =>
  readBody(apiClient.post('/bulk-imports/batches/import', body));

export const importBulkImports = (BulkImportIds: number[]) => importIntoCellar({ BulkImportIds });

export const importBatchImport = (importBatchId: string) => importIntoCellar({ ImportBatchIds: [importBatchId] });
