import { parseCalendarDay } from '../isoDates';

/** The number that a value of the service stands for, also when it comes as a text. */
export function readNumber(value: unknown): number | undefined {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

/** The same for a text, such as the name of a bin, that comes as a number. */
export const readText = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

/** A date, unless it names no day of the calendar: "0000-00-00" stands for none. */
export function readDay(value: unknown): string | undefined {
  const text = readText(value);
  return parseCalendarDay(text) === undefined ? undefined : text;
}

export const readId = (value: unknown): number | undefined => {
  const id = readNumber(value);
  return Number.isInteger(id) ? id : undefined;
};

type Readers = Readonly<Partial<Record<string, (value: unknown) => unknown>>>;

/** The record with what its fields stand for, as far as it has them: a wine can bear a year for its name. */
function readFields<Row extends object>(row: Row, fields: Readers): Row {
  const told = Object.entries(fields).filter(([name]) => name in row) as [keyof Row, (value: unknown) => unknown][];
  return { ...row, ...Object.fromEntries(told.map(([name, read]) => [name, read(row[name])])) };
}

/** The records of a list, as far as they have the needed fields. What is no list holds none. */
export const readEntries = <Entry extends object>(
  list: unknown,
  fields: Readers,
  needed: readonly (keyof Entry)[] = [],
): Entry[] =>
  (Array.isArray(list) ? (list as (Entry | null)[]) : []).flatMap((row) => {
    if (typeof row !== 'object' || !row) return [];
    const entry = readFields(row, fields);
    return needed.every((field) => entry[field] !== undefined && entry[field] !== '') ? [entry] : [];
  });
