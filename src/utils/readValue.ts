/** The number that a value of the service stands for, also when it comes as a text. */
export function readNumber(value: unknown): number | undefined {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

/** The same for a text, such as the name of a bin, that comes as a number. */
export const readText = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

export const readId = (value: unknown): number | undefined => {
  const id = readNumber(value);
  return Number.isInteger(id) ? id : undefined;
};

/** The record with what its fields stand for, as far as it has them: a wine can bear a year for its name. */
export function readFields<Row extends object>(
  row: Row,
  fields: Partial<Record<keyof Row, (value: unknown) => unknown>>,
): Row {
  const told = Object.entries(fields).filter(([name]) => name in row) as [keyof Row, (value: unknown) => unknown][];
  return { ...row, ...Object.fromEntries(told.map(([name, read]) => [name, read(row[name])])) };
}

/** A record or list without the fields and entries that are `null`, by which the service means that they are missing. */
export function dropNulls<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.filter((entry) => entry !== null).map(dropNulls) as Value;
  if (typeof value !== 'object' || value === null) return value;
  const fields = Object.entries(value).filter(([, field]) => field !== null);
  return Object.fromEntries(fields.map(([name, field]) => [name, dropNulls(field as unknown)])) as Value;
}
