import { cutToDay } from '@/utils/isoDates';

import type { FilterRange } from './scopeFilters';

/** NaN for a text that holds no number. */
const readNumber = (text?: string) => (text?.trim() ? Number(text) : NaN);

type Defaults = { min: number; max: number };

export const hasBound = (range?: FilterRange) => Boolean(range?.min || range?.max);

/** From the smaller bound up to, not including, the larger one: a range the wrong way round selects the span between. */
const isBetween = (first: number, second: number) => {
  const from = Math.min(first, second);
  const to = Math.max(first, second);
  return (value: number) => value >= from && value < to;
};

/** Fractions above the maximum pass up to the next whole number. A maximum of 0 counts as none. */
export const createRangeTest = (range: FilterRange | undefined, defaults: Defaults) => {
  const min = readNumber(range?.min);
  return isBetween(Number.isNaN(min) ? defaults.min : min, (readNumber(range?.max) || defaults.max) + 1);
};

/** As above, but 0 is a maximum like any other. */
export const createSignedRangeTest = (range: FilterRange | undefined, defaults: Defaults) => {
  const min = readNumber(range?.min);
  const max = readNumber(range?.max);
  return isBetween(Number.isNaN(min) ? defaults.min : min, (Number.isNaN(max) ? defaults.max : max) + 1);
};

const DAY_TEXT = /^\d{4}-\d\d-\d\d$/;

/** The day of an ISO text on the device's calendar, as "yyyy-MM-dd"; nothing when it can't be read. */
export function readCalendarDay(text?: string | null): string | undefined {
  if (!text || DAY_TEXT.test(text)) return text || undefined;
  const date = new Date(text);
  if (Number.isNaN(date.getTime())) return undefined;
  const twoDigits = (number: number) => String(number).padStart(2, '0');
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

/** Whether a date lies within the range, both days included. Nothing passes a bound that can't be read. */
export function createDateTest(range: FilterRange | undefined): (date?: string | null) => boolean {
  const min = readCalendarDay(range?.min);
  const max = readCalendarDay(range?.max);
  if ((range?.min && !min) || (range?.max && !max)) return () => false;
  return (date) => {
    const day = readCalendarDay(date);
    return day !== undefined && (!min || day >= min) && (!max || day <= max);
  };
}

/** The first and the last of a list of date texts, as days. */
export function stringArrayToStartEnd(texts: readonly string[]): { min: string; max: string } {
  const days = texts.map((text) => cutToDay(text)).sort();
  return { min: days[0] ?? '', max: days[days.length - 1] ?? '' };
}
