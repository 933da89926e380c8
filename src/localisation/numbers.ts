import { getExpoLocale } from '@/platform/locale';

import { numberFormatter, toFormattingLocale } from './formatters';

const localeAtStart = toFormattingLocale(getExpoLocale());

/** A score, "NR" (not rated) when there is none. */
export function internationalizeNumber(score: number | null | undefined): string {
  if (!score) return 'NR';
  const digits = Number.isInteger(score) ? 0 : 1;
  return numberFormatter(localeAtStart, { minimumFractionDigits: digits, maximumFractionDigits: digits }).format(score);
}

/** Reads a typed amount, with a comma or a point before the decimals; not-a-number when it is none. */
export const uninternationalizeNumber = (text: string): number => Number(text.replace(',', '.'));
