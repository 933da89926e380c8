/** Gives a function that begins a record of these fields. */
export const prepareRecords = (_fields: readonly string[]) => (): Record<string, unknown> => ({});
