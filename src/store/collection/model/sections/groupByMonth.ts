import { internationalizeDate } from '@/localisation/internationalizeDate';
import { parseCalendarDay } from '@/utils/isoDates';

import { type Grouping, groupWines, NOT_AVAILABLE } from './groupWines';

const MONTH = 'yyyy-MM';

function formatMonth(month: string, locale?: string): string {
  const date = parseCalendarDay(`${month}-01`);
  if (date === undefined) return NOT_AVAILABLE;
  return internationalizeDate(date, { month: 'long', year: 'numeric', day: undefined, timeZone: 'UTC' }, locale);
}

export const groupByMonth =
  (field: 'purchaseDate' | 'consumedDate' | 'deliveryDate'): Grouping =>
  (input) =>
    groupWines(input, ({ [field]: date }) => (date ?? '').slice(0, MONTH.length), {
      // ISO dates sort chronologically as strings, missing ones first.
      sortBy: ({ [field]: date }) => date || '',
      formatHeader: (month) => formatMonth(month, input.locale),
    });
