import type { BulkImport } from '@/api/records/bulkImport';

const NO_PLACE: unknown[] = ['', 'none', null];

/** Without a place the service sends "" or "none". The field stays, to clear the place that a held line had. */
export const mapBulkImportResponseToBulkImport = (record: BulkImport): BulkImport =>
  NO_PLACE.includes(record.Location) ? { ...record, Location: undefined } : record;
