import { isPlainObject } from 'es-toolkit/predicate/isPlainObject';

import type { BulkImport, ImportBatch } from '@/api/records/bulkImport';
import { identityFields } from '@/store/wines/model/identityFields';
import { readFields, readId, readNumber, readText } from '@/utils/readValue';

import { mapBulkImportResponseToBulkImport } from './mapBulkImportResponseToBulkImport';

type Row<Record> = Partial<Record> | null | undefined;

function readBatch(row: Row<ImportBatch>): ImportBatch[] {
  const ImportBatchId = readText(row?.ImportBatchId);
  if (!row || !ImportBatchId) return [];
  const CreatedDate = readText(row.CreatedDate) ?? '';
  return [{ ...row, ImportBatchId, CreatedDate, ImportCount: readNumber(row.ImportCount) ?? 0 }];
}

const lineFields = {
  ...identityFields,
  BottleState: readNumber,
  Quantity: readNumber,
  BottleCost: readNumber,
  PremapScore: readNumber,
  UserWine1: readText,
  PremapTopWine: readText,
  WineMap: readText,
  ImageName: readText,
  BottleSize: readText,
  // In spreadsheets a bin or a note can be a mere number.
  Store: readText,
  Location: readText,
  Bin: readText,
  PurchaseNote: readText,
  BottleNote: readText,
  ConsumptionNote: readText,
};

function readLine(row: Row<BulkImport>): BulkImport[] {
  const iBulkImport = readId(row?.iBulkImport);
  if (!row || !iBulkImport) return [];
  return [mapBulkImportResponseToBulkImport(readFields({ ...row, iBulkImport } as BulkImport, lineFields))];
}

/** An odd row costs itself only. */
export const readLines = (rows: unknown) => (Array.isArray(rows) ? rows : []).flatMap(readLine);

/** A list without `Results` is an empty one. Any other answer tells nothing: taken for one, it would end the import. */
function readList<Record>(answer: unknown, readRow: (row: Row<Record>) => Record[]): Record[] {
  const rows: unknown = isPlainObject(answer) ? (answer.Results ?? []) : undefined;
  const read = Array.isArray(rows) ? rows.flatMap((row: Row<Record>) => readRow(row)) : [];
  if (!Array.isArray(rows) || (rows.length && !read.length)) throw new Error('The answer holds no imports');
  return read;
}

export const readBatchList = (answer: unknown) => readList(answer, readBatch);
export const readLineList = (answer: unknown) => readList(answer, readLine);
