import { cutToDay } from './isoDates';

const ISO_DATE = /^\d{4}-\d\d-\d\d(T[\d:.]+(Z|[+-]\d\d:?\d\d)?)?$/;

/** Dates are compared by calendar day: some have a time, and no two `Date` objects are identical. */
function toComparable(value: unknown) {
  const text = value instanceof Date ? value.toJSON() : value;
  return typeof text === 'string' && ISO_DATE.test(text) ? cutToDay(text) : text;
}

/** The value that all records have in a field, or the fallback if they differ. Without records, `map(undefined)`. */
export function getDefaultValueForCollection<
  Item extends object,
  Field extends keyof Item,
  Fallback,
  Value = Item[Field],
>(
  records: readonly Item[],
  field: Field,
  fallback: Fallback,
  map: (value: Item[Field] | undefined) => Value | undefined = (value) => value as Value | undefined,
): Value | Fallback | undefined {
  const [first, ...others] = records.length ? records.map((record) => map(record[field])) : [map(undefined)];
  return others.every((value) => toComparable(value) === toComparable(first)) ? first : fallback;
}
