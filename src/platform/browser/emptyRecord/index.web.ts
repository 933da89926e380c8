/** Browsers keep an object that got many fields one by one as a slow, large table, but not the copy of a parsed one. */
export function prepareEmptyRecord(fields: readonly string[]) {
  const empty = JSON.parse(JSON.stringify(Object.fromEntries(fields.map((field) => [field, null])))) as object;
  const record: Record<string, unknown> = { ...empty };
  for (const field of fields) record[field] = undefined;
  return () => ({ ...record });
}
