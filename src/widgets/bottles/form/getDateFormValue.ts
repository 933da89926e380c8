import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { convertDateToStringWithoutTime, isDate, newDateWithoutTime } from '@/localisation/dates';
import { parseCalendarDay } from '@/utils/isoDates';

/** The form value of a stored date: midnight UTC of its day, or today without one. */
export function getDateFormValue(value: string | Date | null | undefined): Date | typeof MULTIPLE_BOTTLE_DEFAULT_VALUE {
  if (value === MULTIPLE_BOTTLE_DEFAULT_VALUE) return value;
  const day = value instanceof Date ? convertDateToStringWithoutTime(isDate(value) ? value : null) : value;
  const midnight = parseCalendarDay(day);
  return midnight === undefined ? newDateWithoutTime() : new Date(midnight);
}
