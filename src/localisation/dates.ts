import { DateTime } from 'luxon';
import type { MessageDescriptor } from 'react-intl';

import { getDeviceTimeZone, getExpoLocale } from '@/platform/locale';
import { defineMessages } from '@/utils/defineMessages';
import { millisPerDay, parseCalendarDay } from '@/utils/isoDates';

import { dateFormatter, toFormattingLocale } from './formatters';
import { forceLeftToRight } from './forceLeftToRight';
import { getSystemCalendar, getValidTimeZone } from './systemCalendar';

const EARLIEST_VINTAGE = 1700;

const messages = defineMessages({
  today: { id: 'today', defaultMessage: 'Today' },
  yesterday: { id: 'yesterday', defaultMessage: 'Yesterday' },
  tomorrow: { id: 'tomorrow', defaultMessage: 'Tomorrow' },
});

/** In the device's locale, time zone and calendar: "Mar 5, 2024". Pass the time zone "UTC" for dates without a time. */
export const toLocalDateString = (date: Date | number, options?: Intl.DateTimeFormatOptions): string =>
  forceLeftToRight(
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

/** The calendar day in UTC as "yyyy-MM-dd", the format that the service expects; "" without a date. */
export const convertDateToStringWithoutTime = (date: Date | null | undefined): string =>
  (date && DateTime.fromJSDate(date, { zone: 'utc' }).toISODate()) || '';

const MAX_OFFSET_MINUTES = 14 * 60;

/**
 * Hermes keeps the time zone in which the app started, also after a flight: React Native never tells it of a new one.
 * Other zones are derived from formatted dates, whose years may be those of the calendar chosen on an iPhone.
 */
function getNow(): DateTime {
  const now = DateTime.now().setZone(getDeviceTimeZone());
  return Math.abs(now.offset) <= MAX_OFFSET_MINUTES ? now : DateTime.now();
}

/** Today's date on the device, as midnight UTC like every picked date. */
export function newDateWithoutTime(): Date {
  const now = getNow();
  return new Date(Date.UTC(now.year, now.month - 1, now.day));
}

/**
 * The device's local time, written as if it were UTC. The service keeps the UTC day of a timestamp: with the real one,
 * an evening in America would become tomorrow, and a morning in Asia yesterday.
 */
export const getWallClockText = (): string => getNow().setZone('utc', { keepLocalTime: true }).toJSDate().toISOString();

/** Calendar days since 1970, ignoring the time zone. */
const countDays = ({ year, month, day }: DateTime) => Date.UTC(year, month - 1, day) / millisPerDay;

/** "Today", "Yesterday" or "Tomorrow" if it is one of them, else `formatAbsolute` of the "yyyy-MM-dd" string. */
export function formatDateWithRelative(
  date: Date,
  formatRelative: (message: MessageDescriptor) => string,
  formatAbsolute: (text: string) => string,
): string {
  // Midnight UTC means a date without a time: read in a zone west of Greenwich it would be the day before.
  const isCalendarDay = date.getTime() % millisPerDay === 0;
  const now = getNow();
  const day = DateTime.fromJSDate(date, { zone: isCalendarDay ? 'utc' : now.zone });
  const distance = countDays(day) - countDays(now);
  if (distance === -1) return formatRelative(messages.yesterday);
  if (distance === 0) return formatRelative(messages.today);
  if (distance === 1) return formatRelative(messages.tomorrow);
  return formatAbsolute(convertDateToStringWithoutTime(date));
}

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

/** In milliseconds. 29 February becomes 1 March if the earlier year has none. */
export function getTimestampYearsAgo(years: number): number {
  const date = new Date();
  return date.setFullYear(date.getFullYear() - years);
}

const isSameDay = (a: Date, b: Date) => DateTime.fromJSDate(a).hasSame(DateTime.fromJSDate(b), 'day');

export const isBeforeOrSameDay = (a: Date, b: Date): boolean => a < b || isSameDay(a, b);

export const isAfterOrSameDay = (a: Date, b: Date): boolean => a > b || isSameDay(a, b);

/** Engines differ in the days that `Date` accepts: Hermes parses "0000-00-00". */
export const isValidDate = (value: string | number | Date | null | undefined): boolean =>
  typeof value === 'string'
    ? parseCalendarDay(value) !== undefined
    : !!value && !Number.isNaN(new Date(value).getTime());

/** @alias */
export const isDate = isValidDate;

export const validVintage = (year: number): boolean => year >= EARLIEST_VINTAGE && year <= new Date().getFullYear() + 1;
