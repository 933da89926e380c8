import { validVintage } from '@/localisation/dates';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';
import { removeDiacritics } from '@/utils/texts/removeDiacritics';
import { LEADING_ZEROS, SEARCH_CHARACTERS_REPLACED_BY_SPACES } from '@/utils/texts/textPatterns';

export type SearchQuery = {
  /** Every one must be found. Some hold several words, such as "late bottled vintage" for "lbv". */
  terms: string[];
  /** The start of a barcode, without leading zeros. "" is the start of them all. */
  barcode?: string;
};

function readBarcode(text: string): string | undefined {
  const digits = text.replace(LEADING_ZEROS, '');
  return Number.isNaN(Number(digits)) || validVintage(Number(text)) ? undefined : digits;
}

/** Nothing when the text asks for nothing. */
export function readSearchQuery(text: string): SearchQuery | undefined {
  const terms = removeDiacritics(decodeHtmlEntities(text).replace(SEARCH_CHARACTERS_REPLACED_BY_SPACES, ' '))
    .split(' ')
    // Without a query, the first list would wait for the patterns below.
    .filter(Boolean)
    .map((word) => postSanitizeFullText(word, { substituteTerms: true, minCharacters: 1 }).toLowerCase())
    .filter(Boolean);
  return terms.length ? { terms, barcode: readBarcode(text.trim()) } : undefined;
}
