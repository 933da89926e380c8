import { NON_VINTAGE } from '@/constants/bottles';
import { validVintage } from '@/localisation/dates';

const NON_VINTAGE_WORDS = /\b(?:NV\b|NON-VINTAGE\b|N\.V\.)/i;
const YEAR = /\b(?:19|20)\d{2}\b/;

export function extractVintageFromQuery(text = ''): string | undefined {
  if (NON_VINTAGE_WORDS.test(text)) return String(NON_VINTAGE);
  const year = YEAR.exec(text)?.[0];
  return year && validVintage(Number(year)) ? year : undefined;
}
