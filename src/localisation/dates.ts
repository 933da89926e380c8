import { DateTime } from 'luxon';
import type { MessageDescriptor } from 'react-intl';

import { getExpoLocale } from '@/platform/locale';
import { defineMessages } from '@/utils/defineMessages';
import { millisPerDay } from '@/utils/isoDates';

import { dateFormatter, toFormattingLocale } from './formatters';
import { keepLeftToRight } from './keepLeftToRight';
import { getSystemCalendar, getValidTimeZone } from './systemCalendar';

const EARLIEST_VINTAGE = 1700;

const messages = defineMessages({
  today: { id: 'today', defaultMessage: 'Today' },
  yesterday: { id: 'yesterday', defaultMessage: 'Yesterday' },
  tomorrow: { id: 'tomorrow', defaultMessage: 'Tomorrow' },
});

/** The date in the device's locale, time zone and calendar: Mar 5, 2024. Pass the zone "UTC" for a date-only text. */
export const toLocalDateString = (date: Date | number, options?: Intl.DateTimeFormatOptions): string =>
  keepLeftToRight(
    dateFormatter(toFormattingLocale(getExpoLocale()), {
      month: 'short',
      day: 'numeric',
      year: 'numeric',
      timeZone: getValidTimeZone(),
      calendar: getSystemCalendar(),
      ...options,
    }).format(date),
  );

export const toLocalDateTimeString = (date: Date | number): string =>
  toLocalDateString(date, { hour: '2-digit', minute: '2-digit' });

/** The calendar day in UTC as "yyyy-MM-dd", which is how dates travel to the service; "" for no date. */
export const convertDateToStringWithoutTime = (date: Date | null | undefined): string =>
  (date && DateTime.fromJSDate(date, { zone: 'utc' }).toISODate()) || '';

/** Today's date on the device, as midnight UTC like every picked date. */
export function newDateWithoutTime(): Date {
  // A platform that can't name its calendar can't be trusted with its time zone either.
  const now = getSystemCalendar() ? DateTime.now() : DateTime.utc();
  return new Date(Date.UTC(now.year, now.month - 1, now.day));
}

/**
 * The present moment on the device's clock, written like one in UTC. The service keeps the UTC day of such a text: of the
 * true moment that would be tomorrow for an evening in America, and yesterday for a morning in Asia.
 */
export const getWallClockText = (): string =>
  DateTime.now().setZone('utc', { keepLocalTime: true }).toJSDate().toISOString();

/** Days of the calendar since 1970, whatever the time zone. */
const countDays = ({ year, month, day }: DateTime) => Date.UTC(year, month - 1, day) / millisPerDay;

/** "Today", "Yesterday" or "Tomorrow" where they fit, else the "yyyy-MM-dd" text as `formatAbsolute` writes it. */
export function formatDateWithRelative(
  date: Date,
  formatRelative: (message: MessageDescriptor) => string,
  formatAbsolute: (text: string) => string,
): string {
  // Midnight UTC stands for a calendar day; read in a zone west of Greenwich it would fall on the day before.
  const isCalendarDay = date.getTime() % millisPerDay === 0;
  const day = DateTime.fromJSDate(date, isCalendarDay ? { zone: 'utc' } : {});
  const distance = countDays(day) - countDays(DateTime.now());
  if (distance === -1) return formatRelative(messages.yesterday);
  if (distance === 0) return formatRelative(messages.today);
  if (distance === 1) return formatRelative(messages.tomorrow);
  return formatAbsolute(convertDateToStringWithoutTime(date));
}

/** Whether the locale writes 12/31/2020, not 31/12/2020 or 2020/12/31. */
export function isDateFormatMMDDYYYY(locale: string): boolean {
  try {
    const order = dateFormatter(locale, { year: 'numeric', month: 'numeric', day: 'numeric' })
      .formatToParts(new Date(2020, 11, 31))
      .map((part) => part.type)
      .filter((type) => ['year', 'month', 'day'].includes(type));
    return order.join('/') === 'month/day/year';
  } catch {
    return false;
  }
}

export const getWeekFromToday = (): Date => DateTime.now().plus({ days: 7 }).toJSDate();

/** The same day and time of an earlier year, in milliseconds; a 29 February that year lacks becomes 1 March. */
export function getTimestampYearsAgo(years: number): number {
  const date = new Date();
  return date.setFullYear(date.getFullYear() - years);
}

const isSameDay = (a: Date, b: Date) => DateTime.fromJSDate(a).hasSame(DateTime.fromJSDate(b), 'day');

export const isBeforeOrSameDay = (a: Date, b: Date): boolean => a < b || isSameDay(a, b);

export const isAfterOrSameDay = (a: Date, b: Date): boolean => a > b || isSameDay(a, b);

export const isValidDate = (value: string | number | Date | null | undefined): boolean =>
  !!value && !Number.isNaN(new Date(value).getTime());

/** @alias */
export const isDate = isValidDate;

export const validVintage = (year: number): boolean => year >= EARLIEST_VINTAGE && year <= new Date().getFullYear() + 1;
