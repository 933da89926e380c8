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
