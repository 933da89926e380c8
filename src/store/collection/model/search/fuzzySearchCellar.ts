import type { CellarBottle } from '../cellarBottles/cellarBottle';
import { listBottles, type ListedBottle } from '../cellarBottles/listedBottles';
import type { CollectionScope } from '../scopes';
import type { WineGroup } from '../wines/createWine';
import { getWineGroup } from '../wines/groupBottles';
import { createBarcodeTests } from './createBarcodeTests';
import { readSearchQuery, type SearchQuery } from './searchQuery';

type SearchField = 'keywords' | 'consumptionNote';

const KEYWORDS: readonly SearchField[] = ['keywords'];
const KEYWORDS_AND_NOTE: readonly SearchField[] = ['keywords', 'consumptionNote'];

export const getSearchFields = (scope: CollectionScope) => (scope === 'consumed' ? KEYWORDS_AND_NOTE : KEYWORDS);

function createTest({ words, barcode }: SearchQuery, fields: readonly SearchField[]) {
  const withNote = fields.includes('consumptionNote');
  const hasTerms = (searchText: string, searchNote = '') =>
    words.every((spellings) =>
      spellings.some((terms) =>
        terms.every((term) => searchText.includes(term) || (withNote && searchNote.includes(term))),
      ),
    );
  const barcodes = barcode === undefined ? undefined : createBarcodeTests(barcode);
  const testWine = ({ searchText, upcInfo }: ListedBottle) =>
    hasTerms(searchText) || barcodes?.isOfWine(upcInfo) === true;
  const test = (bottle: ListedBottle) =>
    testWine(bottle) ||
    barcodes?.isOwn(bottle.barcode) === true ||
    (withNote && hasTerms(bottle.searchText, bottle.searchNote));
  return {
    test,
    /** Tests only the wine's data, so the result is the same for all bottles with that data. */
    testWine,
    /** For bottles whose wine doesn't match: their own note or barcode may. */
    testOthers: withNote || barcodes ? test : undefined,
  };
}

/** The bottles that match every word of the text, and those with a barcode that starts with it. */
export function fuzzySearchCellar(
  bottles: readonly CellarBottle[],
  text: string,
  keys: readonly SearchField[] = KEYWORDS,
): readonly CellarBottle[] {
  const query = readSearchQuery(text);
  if (!query) return bottles;
  return listBottles(bottles)
    .filter(createTest(query, keys).test)
    .map(({ source }) => source);
}

/** The same for grouped bottles: each card keeps the bottles that match. */
export function searchWineGroups(
  groups: readonly WineGroup[],
  text: string,
  keys: readonly SearchField[],
): readonly WineGroup[] {
  const query = readSearchQuery(text);
  if (!query) return groups;
  const { test, testWine, testOthers } = createTest(query, keys);
  const found: WineGroup[] = [];
  for (const group of groups) {
    const isFound = group.hasSameWineData && testWine(group.first);
    const testBottle = group.hasSameWineData ? testOthers : test;
    const listed = isFound ? group.listed : testBottle ? group.listed.filter(testBottle) : [];
    if (listed.length === group.listed.length) {
      found.push(group);
      continue;
    }
    if (listed.length) found.push(getWineGroup(listed, group.options, group.drinkability));
  }
  return found;
}
