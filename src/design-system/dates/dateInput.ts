import { DateTime } from 'luxon';

import { convertDateToStringWithoutTime } from '@/localisation/dates';

import type { DateFormat } from './useLocaleDates';

const getDigits = (text: string) => text.replace(/\D/g, '');

/** Inserts the slashes while the member types digits; deletions are left alone. */
export function addSlashes(text: string, previous: string): string {
  const digits = getDigits(text);
  // A shorter text with more digits was typed before the field showed the slashes.
  if (text.length < previous.length && digits.length <= getDigits(previous).length) return text;
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8)].filter(Boolean).join('/');
}

/** Others come from a date with the year first, such as 2012-11-05, or from another calendar: 2569 in Thailand. */
const LIKELY_YEAR = /(19|20)\d\d$/;

/** A typed day as "yyyy-MM-dd", `undefined` if there is no such day or its year is unlikely. */
export const parseDateInput = (text: string, dateFormat: DateFormat): string | undefined =>
  (LIKELY_YEAR.test(text) && DateTime.fromFormat(text, dateFormat, { zone: 'utc', locale: 'en-US' }).toISODate()) ||
  undefined;

/** Form value while the text in a date field isn't an allowed date. Forms can't be saved with it. */
export const INVALID_DATE = new Date(NaN);

export const isInvalidDate = (value: unknown): value is Date => value instanceof Date && Number.isNaN(value.getTime());

export type DayLimit = Date | string | undefined;

export const toDay = (limit: DayLimit): string | undefined =>
  (typeof limit === 'string' ? limit : convertDateToStringWithoutTime(limit)) || undefined;

export const isAllowedDay = (day: string, first: string | undefined, last: string | undefined): boolean =>
  (!first || day >= first) && (!last || day <= last);
