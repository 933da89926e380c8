import { toLocalDateString, toLocalDateTimeString } from '@/localisation/dates';
import { parseCalendarDay } from '@/utils/isoDates';

/** A text with a time stands for a moment on the device's clock, one without for a calendar day. */
export function formatCardDate(date?: string | null, showTime = false): string {
  const hasTime = !!date?.includes('T');
  const moment = hasTime || showTime ? Date.parse(date ?? '') : parseCalendarDay(date);
  if (moment === undefined || Number.isNaN(moment)) return '';
  if (showTime) return toLocalDateTimeString(moment);
  return toLocalDateString(moment, hasTime ? {} : { timeZone: 'UTC' });
}
