import { validVintage } from '@/localisation/dates';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';
import { removeDiacritics } from '@/utils/texts/removeDiacritics';
import { LEADING_ZEROS, SEARCH_CHARACTERS_REPLACED_BY_SPACES } from '@/utils/texts/textPatterns';

/** Some words become several: "lbv" is "late bottled vintage". */
type Spelling = string[];

export type SearchQuery = {
  /** The spellings of each word, one of which must match: "st" means "saint", or begins another word. */
  words: Spelling[][];
  /** The start of a barcode, without leading zeros; "" matches every barcode. */
  barcode?: string;
};

function readBarcode(text: string): string | undefined {
  const digits = text.replace(LEADING_ZEROS, '');
  return Number.isNaN(Number(digits)) || validVintage(Number(text)) ? undefined : digits;
}

function readSpellings(word: string): Spelling[] {
  const typed = word.toLowerCase().replaceAll('.', '');
  const replaced = postSanitizeFullText(word, { substituteTerms: true, minCharacters: 1 }).toLowerCase();
  return replaced === typed ? [[typed]] : [replaced.split(' '), [typed]];
}

/** Returns undefined if the text contains no terms. */
export function readSearchQuery(text: string): SearchQuery | undefined {
  const words = removeDiacritics(decodeHtmlEntities(text).replace(SEARCH_CHARACTERS_REPLACED_BY_SPACES, ' '))
    .split(' ')
    // Before `postSanitizeFullText`: compiling its regular expressions would delay the first list even without a query.
    .filter(Boolean)
    .map(readSpellings)
    .filter(([spelling]) => spelling?.[0]);
  return words.length ? { words, barcode: readBarcode(text.trim()) } : undefined;
}
