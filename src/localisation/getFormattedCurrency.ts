import { ENGLISH, ENGLISH_US } from '@/constants/locale';
import { getExpoLocale } from '@/platform/locale';

import { currencyStyle, numberFormatter, toFormattingLocale } from './formatters';
import { forceLeftToRight } from './forceLeftToRight';

type FormattedCurrency = {
  value: number;
  /** The member's, from `useIntl`. */
  locale: string;
  currencyCode?: string | null;
  format?: 'long' | 'short';
};

const MILLIONS_FROM = 999_950;

/** Divisor, suffix and decimals of the short form: 1,234 is $1.23k and 12,345 is $12.3k. */
const getScale = (value: number): [divisor: number, suffix: string, decimals: number] => {
  if (value < 1_000) return [1, '', 0];
  if (value < 10_000) return [1_000, 'k', 2];
  if (value < MILLIONS_FROM) return [1_000, 'k', 1];
  return [1_000_000, 'M', 2];
};

const isEnglish = (locale: string) => locale.startsWith(ENGLISH);

/**
 * The device's locale. English devices use the member's if that is English, too, as the app's other amounts do: otherwise,
 * "$" would mean Canadian dollars on one page and American ones on the next.
 */
function getLocale(memberLocale: string): string {
  const deviceLocale = toFormattingLocale(getExpoLocale());
  if (!isEnglish(deviceLocale)) return deviceLocale;
  return isEnglish(memberLocale) ? memberLocale : ENGLISH_US;
}

export function getFormattedCurrency({ value, locale, currencyCode, format = 'short' }: FormattedCurrency): string {
  const formatAmount = (amount: number, decimals: number) => {
    const digits = Number.isInteger(amount) ? 0 : decimals;
    const formatter = numberFormatter(getLocale(locale), {
      ...currencyStyle(currencyCode || 'USD'),
      minimumFractionDigits: digits,
      maximumFractionDigits: digits,
    });
    return forceLeftToRight(formatter.format(amount));
  };
  if (format === 'long') return formatAmount(value, 2);

  const [divisor, suffix, decimals] = getScale(value);
  const steps = 10 ** decimals;
  // 1,005 / 1,000 * 100 gives 100.49..., which would round down: hence one division. Adding 0 turns -0 into 0.
  const rounded = Math.round(value / (divisor / steps)) / steps + 0;
  return formatAmount(rounded, decimals) + suffix;
}
