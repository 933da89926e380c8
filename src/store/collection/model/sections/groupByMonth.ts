import { internationalizeDate } from '@/localisation/internationalizeDate';

import { type Grouping, groupWines, NOT_AVAILABLE } from './groupWines';

const MONTH = 'yyyy-MM';

function formatMonth(month: string, locale?: string): string {
  const date = new Date(`${month}-01T00:00:00Z`);
  if (Number.isNaN(date.getTime())) return NOT_AVAILABLE;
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
