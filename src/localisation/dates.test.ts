import { Settings } from 'luxon';

import { getDeviceTimeZone, getExpoLocale } from '@/platform/locale';

import {
  convertDateToStringWithoutTime,
  formatDateWithRelative,
  getTimestampYearsAgo,
  getWallClockText,
  isAfterOrSameDay,
  isBeforeOrSameDay,
  isDateFormatMMDDYYYY,
  isValidDate,
  newDateWithoutTime,
  toLocalDateString,
  toLocalDateTimeString,
  validVintage,
} from './dates';

jest.mock('@/platform/locale');

const travelTo = (zone: string, now: string) => {
  Settings.defaultZone = zone;
  jest.useFakeTimers({ now: new Date(now) });
};

afterEach(() => {
  Settings.defaultZone = 'system';
  jest.useRealTimers();
});

it('follows the device into another time zone, which the engine keeps ignoring', () => {
  travelTo('America/New_York', '2024-03-06T03:30:00Z');
  jest.mocked(getDeviceTimeZone).mockReturnValue('Europe/Paris');
  expect(newDateWithoutTime()).toEqual(new Date('2024-03-06'));
  expect(getWallClockText()).toBe('2024-03-06T04:30:00.000Z');
  expect(write(new Date('2024-03-06'))).toBe('<today>');
  jest.mocked(getDeviceTimeZone).mockReturnValue('Nowhere');
  expect(newDateWithoutTime()).toEqual(new Date('2024-03-05'));
  jest.mocked(getDeviceTimeZone).mockReset();
});

it("ignores a time zone that the engine reads in the device's calendar", () => {
  jest.useFakeTimers({ now: new Date('2024-03-06T03:30:00Z') });
  jest.mocked(getDeviceTimeZone).mockReturnValue('Asia/Bangkok');
  const parts = Object.entries({ year: 2567, month: 3, day: 6, era: 'BE', hour: 10, minute: 30, second: 0 });
  const formatToParts = jest.spyOn(Intl.DateTimeFormat.prototype, 'formatToParts');
  formatToParts.mockReturnValue(
    parts.map(([type, value]) => ({ type, value: String(value) }) as Intl.DateTimeFormatPart),
  );
  const today = newDateWithoutTime();
  formatToParts.mockRestore();
  jest.mocked(getDeviceTimeZone).mockReset();
  expect(today).toEqual(new Date('2024-03-05'));
});

const write = (date: Date) =>
  formatDateWithRelative(
    date,
    (message) => `<${message.id}>`,
    (text) => text,
  );

it('recognizes yesterday, today and tomorrow on every day of a leap year', () => {
  const noon = (day: number) => new Date(Date.UTC(2024, 0, day, 12));
  const midnight = (day: number) => new Date(Date.UTC(2024, 0, day));
  for (let day = 1; day <= 367; day++) {
    travelTo('utc', noon(day).toISOString());
    const read = [-2, -1, 0, 1, 2].map((distance) => write(midnight(day + distance)).replace(/^\d.*/, 'date'));
    expect([day, ...read]).toEqual([day, 'date', '<yesterday>', '<today>', '<tomorrow>', 'date']);
  }
});

describe.each([
  // The local date is 5 March in each place.
  ['Pacific/Honolulu', '2024-03-06T09:30:00Z'],
  ['America/Los_Angeles', '2024-03-06T07:30:00Z'],
  ['Europe/London', '2024-03-05T23:30:00Z'],
  ['Asia/Tokyo', '2024-03-04T15:30:00Z'],
  ['Pacific/Auckland', '2024-03-04T11:30:00Z'],
])('on 5 March in %s', (zone, now) => {
  beforeEach(() => travelTo(zone, now));

  it.each([
    ['2024-03-03', '2024-03-03'],
    ['2024-03-04', '<yesterday>'],
    ['2024-03-05', '<today>'],
    ['2024-03-06', '<tomorrow>'],
    ['2024-03-07', '2024-03-07'],
  ])('the calendar day %s reads %s', (day, text) => expect(write(new Date(day))).toBe(text));

  it('this moment is today, and today is 5 March', () => {
    expect(write(new Date())).toBe('<today>');
    expect(newDateWithoutTime()).toEqual(new Date('2024-03-05'));
  });
});

it('compares calendar days, not times', () => {
  travelTo('America/Los_Angeles', '2024-03-05T20:00:00Z');
  const [evening, morning, nextDay] = ['2024-03-06T06:00:00Z', '2024-03-05T16:00:00Z', '2024-03-06T09:00:00Z'].map(
    (text) => new Date(text),
  ) as [Date, Date, Date];
  expect([isBeforeOrSameDay(evening, morning), isBeforeOrSameDay(nextDay, evening)]).toEqual([true, false]);
  expect([isAfterOrSameDay(morning, evening), isAfterOrSameDay(evening, nextDay)]).toEqual([true, false]);
});

it.each([
  ['en-US', 'America/Los_Angeles', 'Mar 5, 2024', 'Mar 5, 2024, 11:30 PM'],
  ['de-DE', 'Europe/London', '6. März 2024', '6. März 2024, 07:30'],
  ['fr-FR', 'Pacific/Honolulu', '5 mars 2024', '5 mars 2024, 21:30'],
  ['ja-JP', 'Asia/Tokyo', '2024年3月6日', '2024年3月6日 16:30'],
  ['ar-EG', 'Pacific/Auckland', '\u200e\u2067٦ مارس ٢٠٢٤\u2069', '\u200e\u2067٦ مارس ٢٠٢٤، ٠٨:٣٠ م\u2069'],
  ['en_US@posix', 'Nowhere/Here', 'Mar 6, 2024', 'Mar 6, 2024, 07:30 AM'],
])('formats local dates on a device in %s, %s', (locale, zone, day, moment) => {
  jest.mocked(getExpoLocale).mockReturnValue(locale);
  jest.mocked(getDeviceTimeZone).mockReturnValue(zone);
  const date = new Date('2024-03-06T07:30:00Z');
  expect([toLocalDateString(date), toLocalDateTimeString(date)].map((text) => text.replace(/\s/g, ' '))).toEqual([
    day,
    moment,
  ]);
  expect(
    toLocalDateString(new Date('2024-03-05'), { timeZone: 'UTC', month: 'numeric', numberingSystem: 'latn' }),
  ).toMatch(/5/);
});

it('formats the UTC day with ASCII digits in any locale', () => {
  Settings.defaultLocale = 'ar-EG';
  expect(convertDateToStringWithoutTime(new Date('2024-03-05T23:30:00-08:00'))).toBe('2024-03-06');
  expect(convertDateToStringWithoutTime(undefined)).toBe('');
  Settings.defaultLocale = 'system';
});

it.each([
  ['en-US', true],
  ['en-GB', false],
  ['de-DE', false],
  ['ja-JP', false],
  ['ar-EG', false],
  ['not a tag', false],
])('month first in %s: %s', (locale, expected) => expect(isDateFormatMMDDYYYY(locale)).toBe(expected));

it.each([
  ['', false],
  [0, false],
  [undefined, false],
  ['Multiple', false],
  ['2024-02-30', false],
  ['2024-03-05', true],
])('%p is a date: %s', (value, expected) => expect(isValidDate(value)).toBe(expected));

it('limits vintages to plausible years, and computes the same day of an earlier year', () => {
  jest.useFakeTimers({ now: new Date(2024, 1, 29, 12) });
  expect([1699, 1700, 2025, 2026].map(validVintage)).toEqual([false, true, true, false]);
  expect(getTimestampYearsAgo(1)).toBe(new Date(2023, 2, 1, 12).getTime());
});
