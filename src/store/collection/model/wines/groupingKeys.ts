import type { BottleFacts } from '../cellarBottles/listedBottles';
import type { CollectionScope, CollectionSortKey } from '../scopes';

export type KeyField = keyof BottleFacts;

/** Sort orders that take a wine apart: in their lists the bottles of a card agree in these fields as well. */
const SORT_KEY_FIELDS: Record<CollectionSortKey, readonly KeyField[] | undefined> = {
  all: undefined,
  location: ['location', 'bin'],
  size: ['size'],
  quantity: undefined,
  personalScore: undefined,
  communityScore: undefined,
  drinkability: undefined,
  beginConsume: undefined,
  endConsume: undefined,
  variety: undefined,
  vintage: undefined,
  producer: undefined,
  region: undefined,
  price: ['price'],
  value: undefined,
  store: ['storeName'],
  purchaseDate: ['purchaseDate'],
  deliveryDate: ['deliveryDate'],
  consumedDate: undefined,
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
