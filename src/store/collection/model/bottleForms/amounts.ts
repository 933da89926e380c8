import { numberFormatter, toFormattingLocale } from '@/localisation/formatters';
import { uninternationalizeNumber } from '@/localisation/numbers';

/** The typed amount as it travels to the service; nothing when the field is empty. */
export const readAmount = (text = ''): number | undefined => (text.trim() ? uninternationalizeNumber(text) : undefined);

const groupsThousands = (separator: string, locale: string | undefined) =>
  numberFormatter(toFormattingLocale(locale), {}).format(1_000_000).includes(separator);

/**
 * Whether a typed amount can be stored. "1,234" can't where the comma groups thousands: it is read as 1.234. Ask only
 * about a field that the member has touched, since the amounts that it starts with are written with a point everywhere.
 */
export function isAmountOrEmpty(text: string, locale: string | undefined): boolean {
  const amount = readAmount(text);
  if (amount === undefined) return true;
  const [, separator] = /^\s*\d+([.,])\d{3}\s*$/.exec(text) ?? [];
  return Number.isFinite(amount) && amount >= 0 && !(separator && groupsThousands(separator, locale));
}
