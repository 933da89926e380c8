import Fuse from 'fuse.js';

import { mungeUpcs } from '@/utils/mungeUpcs';
import { removeDiacritics } from '@/utils/removeDiacritics';
import { LEADING_ZEROS } from '@/utils/textPatterns';

import type { CellarBottle } from '../cellarBottle';
import { rememberPerList } from '../rememberPerList';
import type { CollectionScope } from '../scopes';
import { getWineGroup, type WineGroup } from '../wines/aggregateBottles';
import { readSearchQuery, type SearchQuery } from './searchQuery';

export type SearchField = 'keywords' | 'consumptionNote';

// The texts of a list are prepared once for each of these lists of fields, so hand in the same one every time.
const KEYWORDS: readonly SearchField[] = ['keywords'];
const KEYWORDS_AND_NOTE: readonly SearchField[] = ['keywords', 'consumptionNote'];

export const getSearchFields = (scope: CollectionScope) => (scope === 'consumed' ? KEYWORDS_AND_NOTE : KEYWORDS);

const readText = (bottle: CellarBottle, fields: readonly SearchField[]) =>
  fields.length === 1
    ? (bottle[fields[0] as SearchField] ?? '')
    : fields.map((field) => bottle[field] ?? '').join('\n');

const fold = (text: string) => removeDiacritics(text).toLowerCase();

/** The text of each bottle as it is searched. Bottles of one wine repeat theirs, which is prepared once. */
const indexBottles = rememberPerList((bottles: readonly CellarBottle[], fields: readonly SearchField[]) => {
  const folded = new Map<string, string>();
  return bottles.map((bottle) => {
    const text = readText(bottle, fields);
    const known = folded.get(text) ?? fold(text);
    folded.set(text, known);
    return known;
  });
});

/** The text that all bottles of a card share, or nothing where they differ. */
const indexGroups = rememberPerList((groups: readonly WineGroup[], fields: readonly SearchField[]) =>
  groups.map(({ bottles }) => {
    const text = readText(bottles[0] as CellarBottle, fields);
    return bottles.every((bottle) => readText(bottle, fields) === text) ? fold(text) : undefined;
  }),
);

const FUZZY = { useExtendedSearch: true, threshold: 0.6, minMatchCharLength: 2 };

/** Of several words only the first must be there as it is written. */
const hasTerm = (text: string, term: string) =>
  term.includes(' ') ? Fuse.match(`'${term}`, text, FUZZY).isMatch : text.includes(term);

const hasTerms = (text: string, { terms }: SearchQuery) => terms.every((term) => hasTerm(text, term));

const readCodes = rememberPerList(({ barcode, upcInfo }: CellarBottle) =>
  [...(barcode ? [barcode] : []), ...mungeUpcs(upcInfo)].map((code) => String(code).replace(LEADING_ZEROS, '')),
);

const hasBarcode = (bottle: CellarBottle, { barcode }: SearchQuery) =>
  barcode !== undefined && readCodes(bottle).some((code) => code.startsWith(barcode));

function findBottles(bottles: readonly CellarBottle[], query: SearchQuery, fields: readonly SearchField[]) {
  const texts = indexBottles(bottles, fields);
  return bottles.filter((bottle, index) => hasTerms(texts[index] as string, query) || hasBarcode(bottle, query));
}

/** The bottles that hold every word of the text, and those with a barcode that begins with it. */
export function fuzzySearchCellar(
  bottles: readonly CellarBottle[],
  text: string,
  fields: readonly SearchField[] = KEYWORDS,
): readonly CellarBottle[] {
  const query = readSearchQuery(text);
  return query ? findBottles(bottles, query, fields) : bottles;
}

/** The same for bottles that are grouped already: a card keeps the bottles that are found. */
export function searchWineGroups(
  groups: readonly WineGroup[],
  text: string,
  fields: readonly SearchField[],
): readonly WineGroup[] {
  const query = readSearchQuery(text);
  if (!query) return groups;
  const texts = indexGroups(groups, fields);
  const found: WineGroup[] = [];
  groups.forEach((group, index) => {
    const sharedText = texts[index];
    if (sharedText !== undefined && hasTerms(sharedText, query)) {
      found.push(group);
    } else if (sharedText === undefined || query.barcode !== undefined) {
      const [first, ...others] = findBottles(group.bottles, query, fields);
      const { itemId, drinkability } = group.wine;
      if (first) found.push(getWineGroup(itemId, [first, ...others], group.scope, drinkability));
    }
  });
  return found;
}
