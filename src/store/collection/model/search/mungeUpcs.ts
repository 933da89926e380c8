import { parseJson } from '@/utils/answers/parseJson';

type UpcRecord = { UPCCode: string; Flagged?: boolean };

/** The product codes of a wine from the text that bottle rows carry, without those reported as wrong. */
export function mungeUpcs(upcInfo?: string): string[] {
  const records = parseJson(upcInfo || '[]');
  return Array.isArray(records)
    ? records.flatMap((record: UpcRecord | null) => (record?.UPCCode && !record.Flagged ? record.UPCCode : []))
    : [];
}
