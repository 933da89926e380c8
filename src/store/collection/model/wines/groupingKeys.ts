import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { CollectionScope, CollectionSortKey } from '../scopes';

export type KeyField = keyof CellarBottle;

/** Fields by which a sort order splits a wine into several cards: one for each combination of their values. */
const SORT_KEY_FIELDS: Partial<Record<CollectionSortKey, readonly KeyField[]>> = {
  location: ['location', 'bin'],
  size: ['size'],
  price: ['price'],
  store: ['storeName'],
  purchaseDate: ['purchaseDate'],
  deliveryDate: ['deliveryDate'],
};

export function getKeyFields(scope: CollectionScope, sortKey: CollectionSortKey): readonly KeyField[] {
  const fields = SORT_KEY_FIELDS[sortKey] ?? [];
  if (scope === 'consumed') return ['iBottle'];
  if (scope === 'purchased') return [...new Set<KeyField>(['iWine', 'purchaseDate', ...fields])];
  return ['iWine', ...fields];
}

export function getUniqueBottleGroupingKey({
  bottle,
  keys,
}: {
  bottle: CellarBottle;
  keys: readonly KeyField[];
}): string {
  return keys.map((key) => bottle[key] ?? '').join('-');
}
