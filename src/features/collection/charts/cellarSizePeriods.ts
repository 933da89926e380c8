import { internationalizeDate } from '@/localisation/internationalizeDate';
import { defineMessages } from '@/utils/defineMessages';

import type { TimeAxis } from './drawing/getTimeTicks';

const messages = defineMessages({
  one: { defaultMessage: 'This Year', id: 'OGk6DCVi' },
  two: { defaultMessage: 'Two Years', id: 'dRyB3fYv' },
  five: { defaultMessage: 'Five Years', id: 'IBON3ScB' },
  ten: { defaultMessage: 'Ten Years', id: '+2jbGtSD' },
  twenty: { defaultMessage: 'Twenty Years', id: 'DjKtJl6p' },
});

export const PERIODS = [
  { years: 1, label: messages.one },
  { years: 2, label: messages.two },
  { years: 5, label: messages.five },
  { years: 10, label: messages.ten },
  { years: 20, label: messages.twenty },
] as const;

export const MAX_PERIOD = 20;

export function getTimeAxis(years: number, locale: string | undefined): TimeAxis {
  const format = (options: Intl.DateTimeFormatOptions) => (date: Date) =>
    internationalizeDate(date, { day: undefined, month: undefined, year: undefined, ...options }, locale);

  if (years === 1) return { tickFormat: format({ month: 'short' }) };
  if (years === 2) {
    const formatMonth = format({ month: 'short', year: '2-digit' });
    return { tickCount: 4, tickFormat: (date) => formatMonth(date).replace(' ', " '") };
  }
  return { tickFormat: format({ year: 'numeric' }) };
}
