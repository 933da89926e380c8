/** The JSON text of a record, of a list or of null. */
const serializeObjectParam = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : undefined);

const isPlain = (value: unknown) => typeof value === 'string' || typeof value === 'number';

const staysAsItIs = (value: unknown) =>
  value === undefined || isPlain(value) || (Array.isArray(value) && value.every(isPlain));

/** What a route can be handed: texts, numbers and lists of them stay, all else becomes JSON text. */
export function serializeParams(params: Record<string, unknown> | undefined) {
  if (!params) return undefined;
  const entries = Object.entries(params).map(([name, value]) => [
    name,
    staysAsItIs(value) ? value : (serializeObjectParam(value) ?? JSON.stringify(value)),
  ]);
  return Object.fromEntries(entries) as Record<string, string | number | (string | number)[] | undefined>;
}
