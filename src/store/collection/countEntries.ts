import { isPlainObject } from 'es-toolkit/predicate/isPlainObject';
import isEmpty from 'es-toolkit/compat/isEmpty';

const hasContent = (value: unknown) =>
  Array.isArray(value) || isPlainObject(value)
    ? Object.values(value).some((entry) => !isEmpty(entry))
    : !isEmpty(value);

/** Counts the filters that are set. Numbers and booleans count as empty. */
export const countEntries = (record?: object) => Object.values(record ?? {}).filter(hasContent).length;
