import type { UPCRecord } from '@/api/records/wine';
import { LEADING_ZEROS } from '@/utils/texts/textPatterns';

const withoutZeros = (code: unknown) => String(code).replace(LEADING_ZEROS, '');

/** Whether a product code is known to belong to the wine; one that was reported as wrong isn't. */
export const isBarcodeAssociatedWithWine = (barcode: string, upcCodes?: readonly UPCRecord[] | null) =>
  (upcCodes ?? []).some((record) => !record.Flagged && withoutZeros(record.UPCCode) === withoutZeros(barcode));
