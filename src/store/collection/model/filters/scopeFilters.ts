import type { CollectionScope } from '../scopes';

const LISTS = [
  'appellation',
  'bottleSize',
  'country',
  'locationBin',
  'producer',
  'region',
  'store',
  'subRegion',
  'type',
  'variety',
] as const;
const RANGES = [
  'communityScore',
  'consumedDate',
  'deliveryDate',
  'drinkability',
  'drinkDates',
  'personalScore',
  'price',
  'purchaseDate',
  'quantity',
  'value',
  'vintage',
] as const;
const SWITCHES = [
  'includePendingDeliveries',
  'includeNV',
  'includeMissingPrice',
  'includeMissingValue',
  'includeNonRated',
  'includeNonPersonalRated',
] as const;

export type ListFilterKey = (typeof LISTS)[number];
export type RangeFilterKey = (typeof RANGES)[number];
export type SwitchFilterKey = (typeof SWITCHES)[number];

/** Decimal or "yyyy-MM-dd" strings; "" means no bound. */
export type FilterRange = { min?: string; max?: string };

/** The filters of one scope. Those that don't apply to it are absent. */
export type ScopeFilters = { [Key in ListFilterKey]?: string[] } & { [Key in RangeFilterKey]?: FilterRange } & {
  [Key in SwitchFilterKey]?: boolean;
} & {
  /** Ids of the wines that a barcode search in the collection found. */
  iWines?: number[];
};
export type FilterKey = keyof ScopeFilters;

const KEYS_WITHOUT_USE: Record<CollectionScope, FilterKey[]> = {
  cellar: ['consumedDate'],
  pending: ['includePendingDeliveries', 'deliveryDate', 'drinkDates', 'locationBin', 'consumedDate'],
  consumed: ['includePendingDeliveries', 'drinkDates', 'quantity'],
  purchased: ['includePendingDeliveries'],
  drinkability: ['includePendingDeliveries', 'bottleSize', 'store', 'consumedDate'],
};

export function getInitialScopeFilters(scope: CollectionScope): ScopeFilters {
  const filters: ScopeFilters = { iWines: [] };
  for (const key of LISTS) filters[key] = [];
  for (const key of RANGES) filters[key] = { min: '', max: '' };
  for (const key of SWITCHES) filters[key] = true;
  for (const key of KEYS_WITHOUT_USE[scope]) delete filters[key];
  return filters;
}

const RECORD_KEYS = {
  cellar: 'cellarFilters',
  pending: 'pendingFilters',
  consumed: 'consumedFilters',
  purchased: 'purchasedFilters',
  drinkability: 'drinkabilityFilters',
} as const satisfies Record<CollectionScope, string>;

/** The filters of all scopes, by the names under which they are stored. An object, despite the name `filtersArray`. */
export type FiltersByScope = Record<(typeof RECORD_KEYS)[CollectionScope], ScopeFilters>;

export const getFilterRecordKey = (scope: CollectionScope) => RECORD_KEYS[scope];

export const getScopeFilters = (
  filtersArray: Partial<FiltersByScope>,
  scope: CollectionScope,
): ScopeFilters | undefined => filtersArray[RECORD_KEYS[scope]];
