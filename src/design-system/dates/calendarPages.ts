import { DateTime, Info } from 'luxon';

/** The days of a month, the months of a year, or a page of years. */
export type CalendarView = 'day' | 'month' | 'year';

const YEARS_ON_PAGE = 12;
const SUNDAY = 7;

const toDateTime = (text: string) => DateTime.fromISO(text, { zone: 'utc', locale: 'en-US' });

/** Not every browser provides the first day of a locale's week; phones do, with the polyfill for `Intl.Locale`. */
const getFirstWeekday = (locale: string) => (Info.features().localeWeek ? Info.getStartOfWeek({ locale }) : SUNDAY);

/** Seven days as "yyyy-MM-dd", for the names of the weekdays. */
export function getWeek(locale: string): string[] {
  const monday = toDateTime('2024-01-01');
  return Array.from({ length: 7 }, (_, index) =>
    monday.plus({ days: getFirstWeekday(locale) - 1 + index }).toISODate()!,
  );
}

/** The days of a "yyyy-MM" month as "yyyy-MM-dd", preceded by `undefined` for each weekday before the first. */
export function getDays(month: string, locale: string): (string | undefined)[] {
  const first = toDateTime(month);
  const gap = (first.weekday - getFirstWeekday(locale) + 7) % 7;
  const days = Array.from({ length: first.daysInMonth ?? 0 }, (_, index) => first.set({ day: index + 1 }).toISODate()!);
  return [...Array<undefined>(gap), ...days];
}

export const getMonths = (year: string): string[] =>
  Array.from({ length: 12 }, (_, index) => `${year}-${String(index + 1).padStart(2, '0')}`);

export function getYears(year: string): string[] {
  const first = Number(year) - (Number(year) % YEARS_ON_PAGE);
  return Array.from({ length: YEARS_ON_PAGE }, (_, index) => String(first + index));
}

/** The month to show after paging forwards (1) or back (-1). */
export function turnPage(month: string, view: CalendarView, direction: 1 | -1): string {
  const months = { day: 1, month: 12, year: 12 * YEARS_ON_PAGE }[view];
  return toDateTime(month)
    .plus({ months: direction * months })
    .toFormat('yyyy-MM');
}

/** Whether a day, month or year contains no allowed day. `period` is "yyyy-MM-dd", "yyyy-MM" or "yyyy". */
export const isOutside = (period: string, firstDay: string | undefined, lastDay: string | undefined): boolean =>
  (!!firstDay && period < firstDay.slice(0, period.length)) || (!!lastDay && period > lastDay.slice(0, period.length));

export function toNearestAllowedDay(day: string, firstDay: string | undefined, lastDay: string | undefined): string {
  if (firstDay && day < firstDay) return firstDay;
  return lastDay && day > lastDay ? lastDay : day;
}
