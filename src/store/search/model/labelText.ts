import { LAST_FOUR_CHARACTERS_ARE_DIGITS_REGEX as LAST_DIGITS } from '@/utils/texts/textPatterns';

/** The vintage at the end of a label's text, "NV" for 1001. */
export const getLabelImageSearchVintage = (text = '') =>
  (text.match(LAST_DIGITS)?.[0] ?? '').replace('1001', 'NV').trim();

/** The text without its vintage. */
export const getLabelImageSearchString = (text = '') => text.replace(LAST_DIGITS, '').trim();

export function getLabelQuery(text?: string) {
  const vintage = getLabelImageSearchVintage(text);
  const name = getLabelImageSearchString(text);
  return vintage ? `${vintage} ${name}` : name;
}
