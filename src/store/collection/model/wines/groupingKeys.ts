import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { CollectionScope, CollectionSortKey } from '../scopes';

export type KeyField = keyof CellarBottle;

/** Fields by which a sort order splits a wine into several cards: one for each combination of their values. */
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

export function getKeyFields(scope: CollectionScope, sortKeyFields: readonly KeyField[] = []): readonly KeyField[] {
  if (scope === 'consumed') return ['iBottle'];
  if (scope === 'purchased') return [...new Set<KeyField>(['iWine', 'purchaseDate', ...sortKeyFields])];
  return ['iWine', ...sortKeyFields];
}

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
