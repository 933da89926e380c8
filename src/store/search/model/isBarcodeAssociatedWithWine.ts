import type { UPCRecord } from '@/api/records/wine';
import { LEADING_ZEROS } from '@/utils/texts/textPatterns';

const withoutZeros = (code: unknown) => String(code).replace(LEADING_ZEROS, '');

/** Codes that were reported as wrong don't count. */
export const isBarcodeAssociatedWithWine = (barcode: string, upcCodes?: readonly UPCRecord[] | null) =>
  (upcCodes ?? []).some((record) => !record.Flagged && withoutZeros(record.UPCCode) === withoutZeros(barcode));
