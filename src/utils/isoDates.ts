export const millisPerDay = 86_400_000;

/** The day of an ISO text, which may also tell a time: "2024-03-05". */
export const cutToDay = (text?: string | null): string => (text ?? '').slice(0, 'yyyy-MM-dd'.length);

/** The calendar day of an ISO text, at midnight of the device's own time zone. */
export function parseISODate(text: string) {
  const [year = NaN, month = NaN, day = NaN] = text.split(/\D/).map(Number);
  return new Date(year, month - 1, day);
}

/** A missing first date comes first, a missing second one last. */
export function sortDateAsc(first?: string, second?: string) {
  if (!first) return -1;
  if (!second) return 1;
  return Math.sign(parseISODate(first).getTime() - parseISODate(second).getTime());
}

/** Orders ISO texts from the latest to the earliest, missing ones last. */
export function compareLaterFirst(first?: string | null, second?: string | null) {
  const [a, b] = [first ?? '', second ?? ''];
  return a === b ? 0 : a < b ? 1 : -1;
}

/**
 * The calendar day of a date text as midnight UTC, for what formats dates in UTC. Some of the service's dates have a
 * time without a zone, which would move the day. Nothing for days that don't exist, such as "0000-00-00".
 */
export function parseCalendarDay(text?: string | null) {
  // Not every source pads its numbers, and engines read "2023-12-5" in different ways.
  const [, year, month, day] = /^(\d{4})-(\d\d?)-(\d\d?)/.exec(text ?? '') ?? [];
  if (!year) return undefined;
  const midnight = Date.UTC(Number(year), Number(month) - 1, Number(day));
  return new Date(midnight).getUTCMonth() === Number(month) - 1 ? midnight : undefined;
}

/** Orders date texts from the latest calendar day to the earliest, whatever their time; what has no day comes last. */
export function compareLaterDayFirst(first?: string | null, second?: string | null) {
  const [a, b] = [parseCalendarDay(first) ?? -Infinity, parseCalendarDay(second) ?? -Infinity];
  return Number(a < b) - Number(a > b);
}
