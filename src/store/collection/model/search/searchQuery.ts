import { validVintage } from '@/localisation/dates';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';
import { removeDiacritics } from '@/utils/texts/removeDiacritics';
import { LEADING_ZEROS, SEARCH_CHARACTERS_REPLACED_BY_SPACES } from '@/utils/texts/textPatterns';

export type SearchQuery = {
  /** All of them must match. */
  terms: string[];
  /** The start of a barcode, without leading zeros; "" matches every barcode. */
  barcode?: string;
};

function readBarcode(text: string): string | undefined {
  const digits = text.replace(LEADING_ZEROS, '');
  return Number.isNaN(Number(digits)) || validVintage(Number(text)) ? undefined : digits;
}

/** Returns undefined if the text contains no terms. */
export function readSearchQuery(text: string): SearchQuery | undefined {
  const terms = removeDiacritics(decodeHtmlEntities(text).replace(SEARCH_CHARACTERS_REPLACED_BY_SPACES, ' '))
    .split(' ')
    // Before `postSanitizeFullText`: compiling its regular expressions would delay the first list even without a query.
    .filter(Boolean)
    // Some become several words: "lbv" is "late bottled vintage".
    .flatMap((word) => postSanitizeFullText(word, { substituteTerms: true, minCharacters: 1 }).toLowerCase().split(' '))
    .filter(Boolean);
  return terms.length ? { terms, barcode: readBarcode(text.trim()) } : undefined;
}
