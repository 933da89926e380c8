import Fuse from 'fuse.js';

import type { UserComment } from '@/store/notes/model/userComment';
import { formatVintage } from '@/utils/texts/formatVintage';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';
import { removeDiacritics } from '@/utils/texts/removeDiacritics';

const KEYWORDS = [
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

/** Some responses contain more fields of the wine than others. */
function getKeywords(comment: UserComment) {
  const fields = comment as Partial<Record<string, unknown>>;
  return KEYWORDS.flatMap((name) => (fields[name] ? removeDiacritics(String(fields[name])) : [])).join(' ');
}

const matcher = new Fuse<UserComment>([], {
  keys: [
    'Comment',
    'Wine',
    { name: 'FilterKeywords', getFn: getKeywords },
    { name: 'Vintage', getFn: ({ Vintage }) => formatVintage(Vintage) },
  ],
  minMatchCharLength: 2,
  threshold: 0.4,
});

const NON_VINTAGE_WORDS = ['N.V.', 'NV', 'N.V', 'NON-VINTAGE'];

const readWord = (word: string) =>
  NON_VINTAGE_WORDS.includes(word.toUpperCase())
    ? 'N.V.'
    : postSanitizeFullText(removeDiacritics(word), { substituteTerms: true });

/** Fuzzy search in the comments and their wines, best match first. */
export function getFilteredComments(comments: readonly UserComment[], query: string): readonly UserComment[] {
  const pattern = query.split(' ').map(readWord).filter(Boolean).join(' ');
  if (!pattern || !comments.length) return comments;
  matcher.setCollection(comments);
  return matcher.search(pattern).map(({ item }) => item);
}
