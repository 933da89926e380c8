import { type DateOptions, internationalizeDate } from '@/localisation/internationalizeDate';
import { useAppSelector } from '@/store/store';

import { selectLocale } from './preferencesSlice';

export function useInternationalizedDate(date: Date | number | null | undefined, options: DateOptions = {}): string {
  const locale = useAppSelector(selectLocale);
  return date === null || date === undefined ? '' : internationalizeDate(date, options, locale);
}
