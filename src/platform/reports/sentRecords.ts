export type SentRecord = {
  to: 'analytics' | 'attribution' | 'crashReports' | 'mail' | 'marketing';
  operation: string;
  details: unknown[];
};

const LIMIT = 1000;

/**
 * The browser build sends nothing to outside services. It keeps the latest records here, where tests and the browser's
 * console read them as `sentRecords`.
 */
export const sentRecords: SentRecord[] = [];

Object.assign(globalThis, { sentRecords });

export function logSentRecord(to: SentRecord['to'], operation: string, ...details: unknown[]) {
  sentRecords.push({ to, operation, details });
  if (sentRecords.length > LIMIT) sentRecords.shift();
}
