export const millisPerDay = 86_400_000;

/** The date of an ISO string without its time: "2024-03-05". */
export const cutToDay = (text?: string | null): string => (text ?? '').slice(0, 'yyyy-MM-dd'.length);

/** The calendar day of an ISO string, as midnight in the device's time zone. */
export function parseISODate(text: string) {
  const [year = NaN, month = NaN, day = NaN] = text.split(/\D/).map(Number);
  return new Date(year, month - 1, day);
}

/** Missing dates come first. */
export function sortDateAsc(first?: string, second?: string) {
  if (!first) return -1;
  if (!second) return 1;
  return Math.sign(parseISODate(first).getTime() - parseISODate(second).getTime());
}

/** Sorts ISO strings latest first, missing ones last. */
export function compareLaterFirst(first?: string | null, second?: string | null) {
  const [a, b] = [first ?? '', second ?? ''];
  return a === b ? 0 : a < b ? 1 : -1;
}

/**
 * The calendar day of a date string as midnight UTC, for formatters that use UTC. Ignores the time: some of the
 * service's dates have one without a zone, which would shift the day. Undefined for days that don't exist, such as
 * "0000-00-00", and for "0001-01-01", which means none too.
 */
export function parseCalendarDay(text?: string | null) {
  // Not every source pads its numbers, and JavaScript engines parse "2023-12-5" differently.
  const [, year, month, day] = /^([1-9]\d{3})-(\d\d?)-(\d\d?)/.exec(text ?? '') ?? [];
  if (!year) return undefined;
  const midnight = Date.UTC(Number(year), Number(month) - 1, Number(day));
  return new Date(midnight).getUTCMonth() === Number(month) - 1 ? midnight : undefined;
}

/** Sorts date strings latest day first, ignoring the time. Those without a valid day come last. */
export function compareLaterDayFirst(first?: string | null, second?: string | null) {
  const [a, b] = [parseCalendarDay(first) ?? -Infinity, parseCalendarDay(second) ?? -Infinity];
  return Number(a < b) - Number(a > b);
}
