import { isPlainObject } from 'es-toolkit/predicate/isPlainObject';

/** The values of a form's dirty fields. Arrays are included whole, objects with their dirty fields only. */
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
