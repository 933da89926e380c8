import { parseJson } from '@/utils/parsing/parseJson';

type UpcRecord = { UPCCode: string; Flagged?: boolean };

/** Parses a wine's product codes from the JSON in bottle rows, without those that were reported as wrong. */
export function mungeUpcs(upcInfo?: string): string[] {
  const records = parseJson(upcInfo || '[]');
  return Array.isArray(records)
    ? records.flatMap((record: UpcRecord | null) => (record?.UPCCode && !record.Flagged ? record.UPCCode : []))
    : [];
}
