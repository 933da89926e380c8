type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Switches come from the service as numbers too. */
const typeOf = (value: unknown) => (typeof value === 'boolean' ? 'number' : typeof value);

/** An empty text is the choice of no number: the printable list with all wines is kept so. */
const isOfKind = (stored: unknown, initial: unknown) =>
  typeOf(stored) === typeOf(initial) || (stored === '' && typeof initial === 'number');

const isMissing = (value: unknown) => value === null || value === undefined;

/** Records by id, as an entity adapter keeps them. Their ids must lead to one each. */
function fitEntities(stored: Fields, initial: Fields): Fields {
  const { ids, entities } = stored;
  if (!Array.isArray(ids) || !isRecord(entities)) return initial;
  const found = ids.filter((id: number) => isRecord(entities[id]));
  return found.length === ids.length ? stored : { ...stored, ids: found };
}

/**
 * What a damaged or long outdated row holds can be anything, and a selector that stumbles over it would end each start
 * in a crash. A value of another kind than the initial one gives way to it, and a missing one is added; everything else
 * stays the same object.
 */
export function fitStored(stored: unknown, initial: unknown): unknown {
  if (isMissing(initial)) return isMissing(stored) ? initial : stored;
  if (Array.isArray(initial)) {
    if (!Array.isArray(stored)) return initial;
    return stored.some(isMissing) ? stored.filter((entry) => !isMissing(entry)) : stored;
  }
  if (!isRecord(initial)) return isOfKind(stored, initial) ? stored : initial;
  if (!isRecord(stored)) return initial;
  if ('ids' in initial && 'entities' in initial) return fitEntities(stored, initial);

  const changes: Fields = {};
  for (const [name, value] of Object.entries(stored)) {
    const fitting = fitStored(value, initial[name]);
    if (fitting !== value) changes[name] = fitting;
  }
  for (const [name, value] of Object.entries(initial)) {
    if (!(name in stored)) changes[name] = value;
  }
  return Object.keys(changes).length ? { ...stored, ...changes } : stored;
}
