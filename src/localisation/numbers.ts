import { getExpoLocale } from '@/platform/locale';

import { numberFormatter, toFormattingLocale } from './formatters';

const localeAtStart = toFormattingLocale(getExpoLocale());

/** A score, "NR" (not rated) when there is none. */
export function internationalizeNumber(
  score: number | null | undefined,
  digits = Number.isInteger(score) ? 0 : 1,
): string {
  if (!score) return 'NR';
  const formatter = numberFormatter(localeAtStart, { minimumFractionDigits: digits, maximumFractionDigits: digits });
  // Rounds first: iPhones would round 91.25 to 91.2, unlike the charts.
  return formatter.format(Math.round(score * 10) / 10);
}

/** Keyboards type the digits of their script: Arabic, Persian, Devanagari and Bengali. */
const DIGITS = '٠١٢٣٤٥٦٧٨٩۰۱۲۳۴۵۶۷۸۹०१२३४५६७८९০১২৩৪৫৬৭৮৯';
const ARABIC_POINT = '٫';

/** Converts to ASCII digits and a decimal point, as the app and the service expect. */
export const toPlainDigits = (text: string): string =>
  text
    .replaceAll(ARABIC_POINT, '.')
    .replace(new RegExp(`[${DIGITS}]`, 'g'), (digit) => String(DIGITS.indexOf(digit) % 10));

/**
 * Parses a typed amount, with a comma or a point before the decimals. NaN if it is invalid or contains letters, such as
 * "1e9" or "0x10".
 */
export const uninternationalizeNumber = (text: string): number =>
  /[a-z]/i.test(text) ? NaN : Number(text.replace(',', '.'));
