import { parseCalendarDay } from '@/utils/isoDates';

import { dateFormatter } from './formatters';

const STAMP = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}:\d{2}$/;
const HOUR_MS = 60 * 60 * 1000;

/** Local time in Los Angeles without a time zone, like the service's timestamps of comments. */
export function formatUTCtoLA(date: Date): string {
  if (Number.isNaN(date.getTime())) throw new Error('Invalid date object');
  const parts = dateFormatter('en-US', {
    timeZone: 'America/Los_Angeles',
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
    second: '2-digit',
    hour12: false,
  }).formatToParts(date);
  const part = (type: Intl.DateTimeFormatPartTypes) => parts.find((candidate) => candidate.type === type)?.value ?? '';
  // Some engines call midnight hour 24.
  const hour = part('hour') === '24' ? '00' : part('hour');
  return `${part('year')}-${part('month')}-${part('day')}T${hour}:${part('minute')}:${part('second')}`;
}

/**
 * Inverse of `formatUTCtoLA`. An ambiguous time in autumn is taken as the first of the two, and a time inside the hour
 * skipped in spring as standard time.
 */
export function parseLATimeToUTC(text: string): Date {
  if (!STAMP.test(text)) throw new Error('Invalid timestamp format. Expected "YYYY-MM-DDTHH:mm:ss"');
  const standard = Date.parse(`${text}-08:00`);
  if (Number.isNaN(standard) || parseCalendarDay(text) === undefined) throw new Error('Invalid date');
  const daylight = new Date(standard - HOUR_MS);
  return formatUTCtoLA(daylight) === text ? daylight : new Date(standard);
}
