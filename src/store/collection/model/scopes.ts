export const COLLECTION_SCOPES = ['cellar', 'pending', 'consumed', 'purchased', 'drinkability'] as const;
export type CollectionScope = (typeof COLLECTION_SCOPES)[number];

/** Those that load with the collection. */
export const BOTTLE_SCOPES = ['cellar', 'pending', 'consumed', 'purchased'] as const;

/** Links and old records may name unknown scopes: the cellar is the fallback. */
export const toScope = (name: string): CollectionScope => COLLECTION_SCOPES.find((scope) => scope === name) ?? 'cellar';

export type SortDirection = 'asc' | 'desc';

const SORT_KEYS = [
  'all',
  'location',
  'size',
  'quantity',
  'personalScore',
  'communityScore',
  'drinkability',
  'beginConsume',
  'endConsume',
  'variety',
  'vintage',
  'producer',
  'region',
  'price',
  'value',
  'store',
  'purchaseDate',
  'deliveryDate',
] as const;
export type CollectionSortKey = (typeof SORT_KEYS)[number] | 'consumedDate';

/** In the order of the sort sheet. */
export function getSortOptionsForScope({ scope }: { scope: CollectionScope }): CollectionSortKey[] {
  if (scope === 'pending') return SORT_KEYS.filter((key) => key !== 'location');
  if (scope === 'consumed') return [...SORT_KEYS.filter((key) => key !== 'quantity'), 'consumedDate'];
  return [...SORT_KEYS];
}
