import { parseCalendarDay } from '@/utils/isoDates';

const getDay = (date?: string | null) => parseCalendarDay(date) ?? -Infinity;

/** By the calendar day of the service's date texts; what has none comes last. */
export function compareLatestFirst(a?: string | null, b?: string | null) {
  const [first, second] = [getDay(a), getDay(b)];
  return Number(first < second) - Number(first > second);
}
