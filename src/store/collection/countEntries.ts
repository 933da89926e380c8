import { isPlainObject } from 'es-toolkit/predicate/isPlainObject';
import isEmpty from 'es-toolkit/compat/isEmpty';

const holdsSomething = (value: unknown) =>
  Array.isArray(value) || isPlainObject(value)
    ? Object.values(value).some((entry) => !isEmpty(entry))
    : !isEmpty(value);

/** How many entries of a record of filters are set. Numbers and switches count as empty. */
export const countEntries = (record?: object) => Object.values(record ?? {}).filter(holdsSomething).length;
