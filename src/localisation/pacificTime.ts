import { parseCalendarDay } from '@/utils/isoDates';

import { dateFormatter } from './formatters';

const STAMP = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}:\d{2}$/;
const HOUR_MS = 60 * 60 * 1000;

/** The wall clock of Los Angeles at that moment, in the zoneless form in which the service stamps comments. */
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
 * The moment at which Los Angeles shows the stamp. In the hour that happens twice in autumn that is the first one, and a
 * stamp inside the hour skipped in spring counts as standard time.
 */
export function parseLATimeToUTC(text: string): Date {
  if (!STAMP.test(text)) throw new Error('Invalid timestamp format. Expected "YYYY-MM-DDTHH:mm:ss"');
  const standard = Date.parse(`${text}-08:00`);
  if (Number.isNaN(standard) || parseCalendarDay(text) === undefined) throw new Error('Invalid date');
  const daylight = new Date(standard - HOUR_MS);
  return formatUTCtoLA(daylight) === text ? daylight : new Date(standard);
}
