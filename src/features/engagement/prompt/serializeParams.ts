/** JSON of an object, an array or `null`; `undefined` for anything else. */
const serializeObjectParam = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : undefined);

const isPlain = (value: unknown) => typeof value === 'string' || typeof value === 'number';

const staysAsItIs = (value: unknown) =>
  value === undefined || isPlain(value) || (Array.isArray(value) && value.every(isPlain));

/** Keeps `undefined`, strings, numbers and arrays of the latter two. Everything else becomes JSON. */
export function serializeParams(params: Record<string, unknown> | undefined) {
  if (!params) return undefined;
  const entries = Object.entries(params).map(([name, value]) => [
    name,
    staysAsItIs(value) ? value : (serializeObjectParam(value) ?? JSON.stringify(value)),
  ]);
  return Object.fromEntries(entries) as Record<string, string | number | (string | number)[] | undefined>;
}
