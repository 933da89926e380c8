export const COLLECTION_SCOPES = ['cellar', 'pending', 'consumed', 'purchased', 'drinkability'] as const;
export type CollectionScope = (typeof COLLECTION_SCOPES)[number];

/** Links and old records name scopes too: an unknown one stands for the cellar. */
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

/** In the order in which the sort sheet lists them. */
export function getSortOptionsForScope({ scope }: { scope: CollectionScope }): CollectionSortKey[] {
  if (scope === 'pending') return SORT_KEYS.filter((key) => key !== 'location');
  if (scope === 'consumed') return [...SORT_KEYS.filter((key) => key !== 'quantity'), 'consumedDate'];
  return [...SORT_KEYS];
}
