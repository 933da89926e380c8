import { getExpoLocale } from '@/platform/locale';

import { numberFormatter, toFormattingLocale } from './formatters';

const localeAtStart = toFormattingLocale(getExpoLocale());

/** A score, "NR" (not rated) when there is none. */
export function internationalizeNumber(score: number | null | undefined): string {
  if (!score) return 'NR';
  const digits = Number.isInteger(score) ? 0 : 1;
  return numberFormatter(localeAtStart, { minimumFractionDigits: digits, maximumFractionDigits: digits }).format(score);
}

/** Keyboards type the digits of their script: Arabic, Persian, Devanagari and Bengali. */
const DIGITS = '٠١٢٣٤٥٦٧٨٩۰۱۲۳۴۵۶۷۸۹०१२३४५६७८९০১২৩৪৫৬৭৮৯';
const ARABIC_POINT = '٫';

/** The same number in the digits and with the point that the app and the service read. */
export const toPlainDigits = (text: string): string =>
  text
    .replaceAll(ARABIC_POINT, '.')
    .replace(new RegExp(`[${DIGITS}]`, 'g'), (digit) => String(DIGITS.indexOf(digit) % 10));

/**
 * Reads a typed amount, with a comma or a point before the decimals; not-a-number when it is none. With letters in it,
 * such as "1e9" or "0x10", it is none either.
 */
export const uninternationalizeNumber = (text: string): number =>
  /[a-z]/i.test(text) ? NaN : Number(text.replace(',', '.'));
