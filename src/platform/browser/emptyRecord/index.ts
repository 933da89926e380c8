/** Gives a function that begins a record of these fields. */
export const prepareEmptyRecord = (_fields: readonly string[]) => (): Record<string, unknown> => ({});
