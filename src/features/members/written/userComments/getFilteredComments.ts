import Fuse from 'fuse.js';

import type { UserComment } from '@/store/notes/model/userComment';
import { formatVintage } from '@/utils/texts/formatVintage';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';
import { SEARCH_CHARACTERS_REPLACED_BY_SPACES } from '@/utils/texts/textPatterns';
import { toSearchText } from '@/utils/texts/toSearchText';

const KEYWORDS = [
  'Color',
  'Region',
  'SubRegion',
  'Varietal',
  'Country',
  'Appellation',
  'Vineyard',
  'MasterVarietal',
  'Keywords',
  'Locale',
  'SortWine',
];

/** Replaces some words by those of the service's keywords, such as "Brut" by "sparkling". */
const normalize = (text: string) =>
  postSanitizeFullText(toSearchText(text).replace(SEARCH_CHARACTERS_REPLACED_BY_SPACES, ' '), {
    substituteTerms: true,
  });

/** The text as it stands, for words that are still being typed, and in the spelling of the queries. */
const getText = (text = '') => `${toSearchText(text)} ${normalize(text)}`;

/** Some responses contain more fields of the wine than others. */
function getKeywords(comment: UserComment) {
  const fields = comment as Partial<Record<string, unknown>>;
  return getText(KEYWORDS.flatMap((name) => (fields[name] ? String(fields[name]) : [])).join(' '));
}

const matcher = new Fuse<UserComment>([], {
  keys: [
    { name: 'Comment', getFn: ({ Comment }) => getText(Comment) },
    { name: 'Wine', getFn: ({ Wine }) => getText(Wine) },
    { name: 'FilterKeywords', getFn: getKeywords },
    { name: 'Vintage', getFn: ({ Vintage }) => formatVintage(Vintage) },
  ],
  minMatchCharLength: 2,
  // Accepts one wrong letter in six: "while" doesn't match "white".
  threshold: 0.19,
  // Otherwise an approximate match in a short comment would precede an exact one in a long comment.
  ignoreFieldNorm: true,
  // Each word may be anywhere, also in another field: "Quill 2015".
  useTokenSearch: true,
  tokenMatch: 'all',
  tokenize: /\S{2,}/g,
});

const NON_VINTAGE_WORDS = ['N.V.', 'NV', 'N.V', 'NON-VINTAGE'];

const readWord = (word: string) => (NON_VINTAGE_WORDS.includes(word.toUpperCase()) ? 'N.V.' : normalize(word));

/** Indexed once, not at each keystroke. */
let indexed: readonly UserComment[] | undefined;

/** Fuzzy search in the comments and their wines, best match first. */
export function getFilteredComments(comments: readonly UserComment[], query: string): readonly UserComment[] {
  const pattern = query.split(' ').map(readWord).join(' ');
  // Single letters aren't searched: "l'é", while "l'été" is typed.
  if (!/\S\S/.test(pattern) || !comments.length) return comments;
  if (comments !== indexed) matcher.setCollection(comments);
  indexed = comments;
  const found = matcher.search(pattern);
  // "st" means "saint", but also begins "still".
  return (found.length ? found : matcher.search(toSearchText(query))).map(({ item }) => item);
}
