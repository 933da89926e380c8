import type { BulkImport } from '@/api/records/bulkImport';

/** Without a place the service sends "" or "none". */
export const mapBulkImportResponseToBulkImport = (record: BulkImport): BulkImport => ({
  ...record,
  Location: record.Location === 'none' ? undefined : record.Location || undefined,
});
