import { DateTime } from 'luxon';

import { cutToDay, millisPerDay } from '@/utils/isoDates';

const PACIFIC = 'America/Los_Angeles';

export const addDays = (date: string, days: number) =>
  cutToDay(new Date(Date.parse(date) + days * millisPerDay).toISOString());

/** The service's clock. With a start date, it runs from that day on, at the current time of day. */
export type Clock = {
  /** "yyyy-MM-dd" in Pacific time. */
  today(): string;
  year(): number;
  /** "yyyy-MM-ddTHH:mm:ss" in Pacific time, now or some minutes ago. */
  pacificNow(minutesAgo?: number): string;
  now(): Date;
};

export function createClock(startDate?: string): Clock {
  // Shifts by calendar date, not by multiples of 24 hours: because of daylight saving time, those could end on the day
  // before or after.
  const start = DateTime.now().setZone(PACIFIC);
  const { year, month, day } = startDate === undefined ? start : DateTime.fromISO(startDate);
  const shift = start.set({ year, month, day }).toMillis() - start.toMillis();
  const now = () => new Date(Date.now() + shift);
  const pacific = () => DateTime.fromJSDate(now(), { zone: PACIFIC });
  return {
    now,
    today: () => pacific().toFormat('yyyy-MM-dd'),
    year: () => pacific().year,
    pacificNow: (minutesAgo = 0) => pacific().minus({ minutes: minutesAgo }).toFormat("yyyy-MM-dd'T'HH:mm:ss"),
  };
}
