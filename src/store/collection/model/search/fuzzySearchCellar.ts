import type { CellarBottle } from '../cellarBottles/cellarBottle';
import { listBottles, type ListedBottle } from '../cellarBottles/listedBottles';
import type { CollectionScope } from '../scopes';
import { createBarcodeTest } from './createBarcodeTests';
import { readSearchQuery, type SearchQuery } from './searchQuery';

type SearchField = 'keywords' | 'consumptionNote';

export const getSearchFields = (scope: CollectionScope): SearchField[] =>
  scope === 'consumed' ? ['keywords', 'consumptionNote'] : ['keywords'];

function createTest({ words, barcode }: SearchQuery, fields: readonly SearchField[]) {
  const hasBarcode = barcode === undefined ? undefined : createBarcodeTest(barcode);
  return (bottle: ListedBottle) => {
    const texts = fields.map((field) => (field === 'keywords' ? bottle.searchText : bottle.searchNote));
    const hasTerm = (term: string) => texts.some((text) => text.includes(term));
    return words.every((spellings) => spellings.some((terms) => terms.every(hasTerm))) || hasBarcode?.(bottle) === true;
  };
}

/** The bottles that match every word of the text, and those with a barcode that starts with it. */
export function searchBottles(
  bottles: readonly ListedBottle[],
  text: string,
  fields: readonly SearchField[] = ['keywords'],
): readonly ListedBottle[] {
  const query = readSearchQuery(text);
  return query ? bottles.filter(createTest(query, fields)) : bottles;
}

/** @public */
export const fuzzySearchCellar = (
  bottles: readonly CellarBottle[],
  text: string,
  fields?: readonly SearchField[],
): readonly CellarBottle[] => searchBottles(listBottles(bottles), text, fields).map(({ source }) => source);
