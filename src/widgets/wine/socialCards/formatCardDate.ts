import { isValidDate, toLocalDateString } from '@/localisation/dates';
import { parseCalendarDay } from '@/utils/isoDates';

const ZONE = /T.*(Z|[+-]\d\d:?\d\d)$/;

const parseInUTC = (date: string) => (date.includes('T') ? Date.parse(`${date}Z`) : parseCalendarDay(date));

/** A date with a time zone is shown in the member's own zone; any other keeps its day and time everywhere. */
export function formatCardDate(date?: string | null, showTime = false): string {
  if (!date || !isValidDate(date)) return '';
  const isMoment = ZONE.test(date);
  const time = isMoment ? Date.parse(date) : parseInUTC(date);
  if (time === undefined || Number.isNaN(time)) return '';
  return toLocalDateString(time, {
    ...(!isMoment && { timeZone: 'UTC' }),
    ...(showTime && { hour: '2-digit', minute: '2-digit' }),
  });
}
