import { cutToDay, parseCalendarDay } from '../isoDates';

/** The service may send numbers as strings. */
export function readNumber(value: unknown): number | undefined {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

/** The service may send strings, such as the name of a bin, as numbers. */
export const readText = (value: unknown): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

/** A text that members write. Many end with blank lines. */
export const readNote = (value: unknown): string | undefined => readText(value)?.trim();

/** Days that every month has. Checking them with a `Date` would delay the start of the app with thousands of bottles. */
const COMMON_DAY = /^[1-9]\d{3}-(0[1-9]|1[0-2])-(0[1-9]|1\d|2[0-8])$/;

/**
 * As "yyyy-MM-dd": some dates have a time, or lack zeros. Returns undefined for dates that don't exist: "0000-00-00"
 * means none.
 */
export function readDay(value: unknown): string | undefined {
  if (typeof value === 'string' && COMMON_DAY.test(value)) return value;
  const midnight = parseCalendarDay(readText(value));
  return midnight === undefined ? undefined : cutToDay(new Date(midnight).toISOString());
}

export const readId = (value: unknown): number | undefined => {
  const id = readNumber(value);
  return Number.isInteger(id) ? id : undefined;
};
