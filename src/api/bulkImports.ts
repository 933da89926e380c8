import { apiClient } from './client/apiClient';
import { readBody } from './client/handleResponse';
import { path } from './client/path';
import { acceptGone } from './client/refusals';
import type { BulkImport, BulkImportEdit, ImportBatch, ImportListResponse } from './records/bulkImport';

/** The service wants it with both lists, and still sends imports of every source. */
const Source = 'BRISK';

type ImportList<Row extends ImportBatch | BulkImport> = Partial<ImportListResponse<Row>> | undefined;

export const fetchBulkImportBatches = () =>
  readBody(apiClient.get<ImportList<ImportBatch>>('/bulk-imports/batches', { Source }));

export const fetchBulkImports = (ImportBatchId: string) =>
  readBody(apiClient.get<ImportList<BulkImport>>('/bulk-imports', { Source, ImportBatchId }));

export const fetchBulkImport = (id: number) =>
  readBody(apiClient.get<BulkImport | undefined>(path`/bulk-imports/${id}`));

export const editBulkImports = (body: { imports: BulkImportEdit[] }) =>
  readBody(apiClient.patch<{ data?: BulkImport[] } | undefined>('/bulk-imports', body));

export const deleteBulkImport = (id: number) =>
  readBody(apiClient.delete<unknown>(path`/bulk-imports/${id}`)).catch(acceptGone);

/** Tells the service which wine a line is about. */
export const mapBulkImport = ({ bulkImportId, iWine }: { bulkImportId: number; iWine: number }) =>
  readBody(apiClient.post<Partial<BulkImport> | undefined>(path`/bulk-imports/${bulkImportId}/map`, { iWine }));

const importIntoCellar = (body: { BulkImportIds: number[] } | { ImportBatchIds: string[] }) =>
  readBody(apiClient.post<unknown>('/bulk-imports/batches/import', body));

export const importBulkImports = (BulkImportIds: number[]) => importIntoCellar({ BulkImportIds });

export const importBatchImport = (importBatchId: string) => importIntoCellar({ ImportBatchIds: [importBatchId] });
