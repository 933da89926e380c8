import { internationalizeDate } from '@/localisation/internationalizeDate';

import { type Grouping, groupWines, NOT_AVAILABLE } from './groupWines';
import type { ModelOptions } from './sectionListModel';

const MONTH = 'yyyy-MM';

function formatMonth(month: string, locale?: string): string {
  const date = new Date(`${month}-01T00:00:00Z`);
  if (Number.isNaN(date.getTime())) return NOT_AVAILABLE;
  return internationalizeDate(date, { month: 'long', year: 'numeric', day: undefined, timeZone: 'UTC' }, locale);
}

export const groupByMonth =
  (field: 'purchaseDate' | 'consumedDate' | 'deliveryDate', options: ModelOptions): Grouping =>
  (input) =>
    groupWines(input, ({ [field]: date }) => (date ?? '').slice(0, MONTH.length), {
      ...options,
      formatHeader: (month) => formatMonth(month, input.locale),
    });
