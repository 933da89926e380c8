import { LAST_FOUR_CHARACTERS_ARE_DIGITS_REGEX as LAST_DIGITS } from '@/utils/texts/textPatterns';

/**
 * The vintage at the end of a label's text, "NV" for 1001.
 * @public
 */
export const getLabelImageSearchVintage = (text = '') =>
  (text.match(LAST_DIGITS)?.[0] ?? '').replace('1001', 'NV').trim();

/** The text without its vintage. */
export const getLabelImageSearchString = (text = '') => text.replace(LAST_DIGITS, '').trim();

/** Omits 1001 at the end of the text, the number for non-vintage: no bottle would match it. */
export const omitNonVintage = <Text extends string | undefined>(text: Text) =>
  getLabelImageSearchVintage(text) === 'NV' ? getLabelImageSearchString(text) : text;

export function getLabelQuery(text?: string) {
  const vintage = getLabelImageSearchVintage(text);
  const name = getLabelImageSearchString(text);
  return vintage ? `${vintage} ${name}` : name;
}
