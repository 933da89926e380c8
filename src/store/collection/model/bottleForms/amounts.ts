import { numberFormatter, toFormattingLocale } from '@/localisation/formatters';
import { uninternationalizeNumber } from '@/localisation/numbers';

/** The typed amount as a number for the service; undefined if the field is empty. */
export const readAmount = (text = ''): number | undefined => (text.trim() ? uninternationalizeNumber(text) : undefined);

const groupsThousands = (separator: string, locale: string | undefined) =>
  numberFormatter(toFormattingLocale(locale), {}).format(1_000_000).includes(separator);

/**
 * Whether a typed amount is valid. "1,234" isn't where the comma groups thousands, because it would be read as 1.234.
 * Only check fields that the member has touched: initial values have a decimal point in every locale.
 */
export function isAmountOrEmpty(text: string, locale: string | undefined): boolean {
  const amount = readAmount(text);
  if (amount === undefined) return true;
  const [, separator] = /^\s*\d+([.,])\d{3}\s*$/.exec(text) ?? [];
  return Number.isFinite(amount) && amount >= 0 && !(separator && groupsThousands(separator, locale));
}
