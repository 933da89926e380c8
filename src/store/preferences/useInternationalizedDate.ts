import { useSelector } from 'react-redux';

import { type DateOptions, internationalizeDate } from '@/localisation/internationalizeDate';

import { selectLocale } from './preferencesSlice';

/** The date in the member's own locale, "" when there is none. */
export function useInternationalizedDate(date: Date | number | null | undefined, options: DateOptions = {}): string {
  const locale = useSelector(selectLocale);
  return date === null || date === undefined ? '' : internationalizeDate(date, options, locale);
}
