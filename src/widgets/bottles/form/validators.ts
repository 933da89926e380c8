import { BottleState } from '@/constants/bottles';
import { convertDateToStringWithoutTime, isDate } from '@/localisation/dates';

type FormDate = Date | string | null | undefined;

/** Compares days in UTC. Undefined unless both are dates, which "Multiple" isn't. */
function compareDays(date: FormDate, other: FormDate): number | undefined {
  if (!date || !other || !isDate(date) || !isDate(other)) return undefined;
  const [day, otherDay] = [date, other].map((each) => convertDateToStringWithoutTime(new Date(each))) as [
    string,
    string,
  ];
  return day === otherDay ? 0 : day < otherDay ? -1 : 1;
}

/** `undefined` unless both are dates. */
export function validateDateIsAfterOrEqual({ date, minDate }: { date: FormDate; minDate: FormDate }) {
  const order = compareDays(date, minDate);
  return order === undefined ? undefined : order >= 0;
}

/** `undefined` unless both are dates. */
export const validateDateIsBeforeOrEqual = ({ date, maxDate }: { date: FormDate; maxDate: FormDate }) =>
  validateDateIsAfterOrEqual({ date: maxDate, minDate: date });

export const validateBottleState = (value: unknown): value is BottleState =>
  Object.values<unknown>(BottleState).includes(value);
