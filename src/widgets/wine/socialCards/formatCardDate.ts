import { toLocalDateString } from '@/localisation/dates';
import { parseCalendarDay } from '@/utils/isoDates';

const ZONE = /T.*(Z|[+-]\d\d:?\d\d)$/;

/** A date with a time zone is shown in the member's own zone; any other keeps its day and time everywhere. */
export function formatCardDate(date?: string | null, showTime = false): string {
  const day = parseCalendarDay(date);
  if (!date || day === undefined) return '';
  const isMoment = ZONE.test(date);
  const time = date.includes('T') ? Date.parse(isMoment ? date : `${date}Z`) : day;
  if (Number.isNaN(time)) return '';
  return toLocalDateString(time, {
    ...(!isMoment && { timeZone: 'UTC' }),
    ...(showTime && { hour: '2-digit', minute: '2-digit' }),
  });
}
