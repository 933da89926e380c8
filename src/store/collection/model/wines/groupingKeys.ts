import type { BottleFacts } from '../cellarBottles/listedBottles';
import type { CollectionScope, CollectionSortKey } from '../scopes';

export type KeyField = keyof BottleFacts;

/** Sort orders that take a wine apart: in their lists the bottles of a card agree in these fields as well. */
const SORT_KEY_FIELDS: { [Key in CollectionSortKey]?: readonly KeyField[] } = {
  purchaseDate: ['purchaseDate'],
  size: ['size'],
  price: ['price'],
  store: ['storeName'],
  deliveryDate: ['deliveryDate'],
  location: ['location', 'bin'],
};

export const getSortKeyFields = (sortKey: CollectionSortKey) => SORT_KEY_FIELDS[sortKey];

/** The fields in which the bottles of one card agree. */
export function getKeyFields(scope: CollectionScope, sortKeyFields: readonly KeyField[] = []): readonly KeyField[] {
  if (scope === 'consumed') return ['iBottle'];
  if (scope === 'purchased') return [...new Set<KeyField>(['iWine', 'purchaseDate', ...sortKeyFields])];
  return ['iWine', ...sortKeyFields];
}

/** Bottles with the same text share a card. */
export function getUniqueBottleGroupingKey<Item extends object>({
  bottle,
  keys,
}: {
  bottle: Item;
  keys: readonly (keyof Item)[];
}): string {
  let text = '';
  for (const key of keys) text += (key === keys[0] ? '' : '-') + (bottle[key] ?? '');
  return text;
}
