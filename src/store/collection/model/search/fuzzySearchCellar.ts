import { memoize } from 'es-toolkit/function/memoize';

import { toSearchText } from '@/utils/texts/toSearchText';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { CollectionScope } from '../scopes';
import { createBarcodeTest } from './createBarcodeTest';
import { readSearchQuery, type SearchQuery } from './searchQuery';

type SearchField = 'keywords' | 'consumptionNote';

export const getSearchFields = (scope: CollectionScope): SearchField[] =>
  scope === 'consumed' ? ['keywords', 'consumptionNote'] : ['keywords'];

/**
 * Normalizes like search queries, which lose their dots: "N.V." becomes "nv". Without apostrophes, both "O'Neil" and
 * "ONeil" match. Bottles of one wine repeat their texts.
 */
const fold = memoize((text: string) => toSearchText(text).replace(/[.'`´]/g, ''));

function createTest({ words, barcode }: SearchQuery, fields: readonly SearchField[]) {
  const hasBarcode = barcode === undefined ? undefined : createBarcodeTest(barcode);
  return (bottle: CellarBottle) => {
    const texts = fields.map((field) => fold(bottle[field] ?? ''));
    const hasTerm = (term: string) => texts.some((text) => text.includes(term));
    return words.every((spellings) => spellings.some((terms) => terms.every(hasTerm))) || hasBarcode?.(bottle) === true;
  };
}

/** The bottles that match every word of the text, and those with a barcode that starts with it. */
export function fuzzySearchCellar(
  bottles: readonly CellarBottle[],
  text: string,
  fields: readonly SearchField[] = ['keywords'],
): readonly CellarBottle[] {
  const query = readSearchQuery(text);
  return query ? bottles.filter(createTest(query, fields)) : bottles;
}
