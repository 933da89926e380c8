import { DateTime } from 'luxon';
import { useIntl } from 'react-intl';

import { isDateFormatMMDDYYYY } from '@/localisation/dates';

export type DateFormat = 'MM/dd/yyyy' | 'dd/MM/yyyy';

/** Format of typed dates. Year-first locales get dd/MM/yyyy, too. */
export function useLocaleDates() {
  const { locale } = useIntl();
  const isMMDDYYYY = isDateFormatMMDDYYYY(locale);
  const dateFormat: DateFormat = isMMDDYYYY ? 'MM/dd/yyyy' : 'dd/MM/yyyy';

  const formatLocaleDate = (text: string) =>
    DateTime.fromISO(text, { zone: 'utc', locale: 'en-US' }).toFormat(dateFormat);

  return { dateFormat, isMMDDYYYY, formatLocaleDate };
}
