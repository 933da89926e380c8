import { getExpoLocale } from '@/platform/locale';

import { dateFormatter, toFormattingLocale } from './formatters';
import { forceLeftToRight } from './forceLeftToRight';
import { getSystemCalendar } from './systemCalendar';

/** An option that is present but undefined removes that part of the date. */
export type DateOptions = Omit<Intl.DateTimeFormatOptions, 'calendar'>;

/** UTC by default, so that the service's dates without a time keep their day. */
export const internationalizeDate = (date: Date | number, options?: DateOptions, locale?: string): string =>
  forceLeftToRight(
    dateFormatter(toFormattingLocale(locale ?? getExpoLocale()), {
      month: '2-digit',
      day: '2-digit',
      year: '2-digit',
      timeZone: 'UTC',
      ...options,
      calendar: getSystemCalendar() ?? 'gregory',
    }).format(date),
  );
