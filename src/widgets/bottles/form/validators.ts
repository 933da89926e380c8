import { BottleState } from '@/constants/bottles';
import { convertDateToStringWithoutTime, isDate } from '@/localisation/dates';

type FormDate = Date | string | null | undefined;

/** Days in UTC; nothing where one of them is no date, as "Multiple" is none. */
function compareDays(date: FormDate, other: FormDate): number | undefined {
  if (!date || !other || !isDate(date) || !isDate(other)) return undefined;
  const [day, otherDay] = [date, other].map((each) => convertDateToStringWithoutTime(new Date(each))) as [
    string,
    string,
  ];
  return day === otherDay ? 0 : day < otherDay ? -1 : 1;
}

/** No verdict, which isn't true, without both dates. */
export function validateDateIsAfterOrEqual({ date, minDate }: { date: FormDate; minDate: FormDate }) {
  const order = compareDays(date, minDate);
  return order === undefined ? undefined : order >= 0;
}

/** No verdict, which isn't true, without both dates. */
export const validateDateIsBeforeOrEqual = ({ date, maxDate }: { date: FormDate; maxDate: FormDate }) =>
  validateDateIsAfterOrEqual({ date: maxDate, minDate: date });

export const validateBottleState = (value: unknown): value is BottleState =>
  Object.values<unknown>(BottleState).includes(value);
