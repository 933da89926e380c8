import { isPlainObject } from 'es-toolkit/predicate/isPlainObject';

/** The values of the fields that a form marks as changed. Lists are taken whole, records by their changed fields. */
export function getDirtyValues<Values extends object>(dirtyFields: object, values: Values): Partial<Values> {
  const dirtyValues: Record<string, unknown> = {};
  for (const [field, flag] of Object.entries(dirtyFields)) {
    const value: unknown = values[field as keyof Values];
    if (!isPlainObject(flag)) {
      if (flag) dirtyValues[field] = value;
      continue;
    }
    const ofRecord = getDirtyValues(flag, value ?? {});
    if (Object.keys(ofRecord).length) dirtyValues[field] = ofRecord;
  }
  return dirtyValues as Partial<Values>;
}
