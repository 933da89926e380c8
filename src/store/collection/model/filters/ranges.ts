import { cutToDay } from '@/utils/isoDates';

import type { FilterRange } from './scopeFilters';

/** NaN for blank strings too, which `Number` would read as 0. */
const readNumber = (text?: string) => (text?.trim() ? Number(text) : NaN);

type Defaults = { min: number; max: number };

export const hasBound = (range?: FilterRange) => Boolean(range?.min || range?.max);

/** Includes the lower bound and excludes the upper one, in whichever order they are given. */
const isBetween = (first: number, second: number) => {
  const from = Math.min(first, second);
  const to = Math.max(first, second);
  return (value: number) => value >= from && value < to;
};

/** A maximum of 50 includes 50.99. One of 0 means that there is no maximum. */
export const createRangeTest = (range: FilterRange | undefined, defaults: Defaults) => {
  const min = readNumber(range?.min);
  return isBetween(Number.isNaN(min) ? defaults.min : min, (readNumber(range?.max) || defaults.max) + 1);
};

/** The same, but 0 is a valid maximum. */
export const createSignedRangeTest = (range: FilterRange | undefined, defaults: Defaults) => {
  const min = readNumber(range?.min);
  const max = readNumber(range?.max);
  return isBetween(Number.isNaN(min) ? defaults.min : min, (Number.isNaN(max) ? defaults.max : max) + 1);
};

const DAY_TEXT = /^\d{4}-\d\d-\d\d$/;

/** The local day of an ISO string as "yyyy-MM-dd"; undefined if it is invalid. */
export function readCalendarDay(text?: string | null): string | undefined {
  if (!text || DAY_TEXT.test(text)) return text || undefined;
  const date = new Date(text);
  if (Number.isNaN(date.getTime())) return undefined;
  const twoDigits = (number: number) => String(number).padStart(2, '0');
  return `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;
}

/** Includes both days. Nothing passes if a bound is invalid. */
export function createDateTest(range: FilterRange | undefined): (date?: string | null) => boolean {
  const min = readCalendarDay(range?.min);
  const max = readCalendarDay(range?.max);
  if ((range?.min && !min) || (range?.max && !max)) return () => false;
  return (date) => {
    const day = readCalendarDay(date);
    return day !== undefined && (!min || day >= min) && (!max || day <= max);
  };
}

export function stringArrayToStartEnd(texts: readonly string[]): { min: string; max: string } {
  const days = texts.map((text) => cutToDay(text)).sort();
  return { min: days[0] ?? '', max: days[days.length - 1] ?? '' };
}
