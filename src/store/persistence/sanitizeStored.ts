import type { Reader } from '@/utils/parsing/schema';

type Fields = Record<string, unknown>;

/** Readers for fields whose initial value doesn't show their type. For lists and entities, they read each entry. */
export type StoredFields = { readonly [field: string]: Reader<unknown> | StoredFields };

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The service sends booleans as numbers, too. */
const typeOf = (value: unknown) => (typeof value === 'boolean' ? 'number' : typeof value);

/** An empty string is valid instead of a number: the printable wine list stores "all wines" like that. */
const isOfKind = (stored: unknown, initial: unknown) =>
  typeOf(stored) === typeOf(initial) || (stored === '' && typeof initial === 'number');

const isMissing = (value: unknown) => value === null || value === undefined;

const isDefined = (value: unknown) => !isMissing(value);

/** Entity adapter state. Drops ids without a readable record. */
function sanitizeEntities(stored: Fields, initial: Fields, read: Reader<unknown>): Fields {
  const { ids, entities } = stored;
  if (!Array.isArray(ids) || !isRecord(entities)) return initial;
  const found = ids.filter((id: number) => isRecord(entities[id]) && isDefined(read(entities[id])));
  return found.length === ids.length ? stored : { ...stored, ids: found };
}

function sanitizeList(stored: unknown, initial: unknown[], read: Reader<unknown>): unknown[] {
  if (!Array.isArray(stored)) return initial;
  const found = stored.filter((entry) => isDefined(read(entry)));
  return found.length === stored.length ? stored : found;
}

const identity = (value: unknown) => value;

/**
 * A corrupt or outdated row can contain anything, and a selector that fails on it would crash the app at every start.
 * Falls back to the initial value where a stored one is missing or has another type. Valid parts keep their identity.
 */
export function sanitizeStored(
  stored: unknown,
  initial: unknown,
  fields: StoredFields | Reader<unknown> = {},
): unknown {
  const read = typeof fields === 'function' ? fields : identity;
  if (Array.isArray(initial)) return sanitizeList(stored, initial, read);
  if (isRecord(initial) && 'ids' in initial && 'entities' in initial) {
    return isRecord(stored) ? sanitizeEntities(stored, initial, read) : initial;
  }

  const value = read(stored);
  if (isMissing(initial)) return isMissing(value) ? initial : value;
  if (!isRecord(initial)) return isOfKind(value, initial) ? value : initial;
  if (!isRecord(value)) return initial;

  const readers = typeof fields === 'function' ? {} : fields;
  const changes: Fields = {};
  for (const [name, field] of Object.entries(value)) {
    const sanitized = sanitizeStored(field, initial[name], readers[name]);
    if (sanitized !== field) changes[name] = sanitized;
  }
  for (const [name, field] of Object.entries(initial)) {
    if (!(name in value)) changes[name] = field;
  }
  return Object.keys(changes).length ? { ...value, ...changes } : value;
}
