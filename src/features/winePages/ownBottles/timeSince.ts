import { newDateWithoutTime } from '@/localisation/dates';
import { millisPerDay, parseCalendarDay } from '@/utils/isoDates';

const UNITS = [
  { letter: 'y', days: 365 },
  { letter: 'm', days: 30 },
  { letter: 'w', days: 7 },
  { letter: 'd', days: 1 },
];

/** How long ago the date was, in its largest unit: "3w". Empty for less than a day, and for the future. */
export function timeSince(date: string): string {
  const days = (newDateWithoutTime().getTime() - (parseCalendarDay(date) ?? NaN)) / millisPerDay;
  const unit = UNITS.find((one) => days >= one.days);
  return unit ? `${Math.floor(days / unit.days)}${unit.letter}` : '';
}
