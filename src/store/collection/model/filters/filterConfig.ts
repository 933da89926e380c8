import { DIGITS, POSITIVE_DIGITS, POSITIVE_DIGITS_MAX_100 } from '@/utils/texts/textPatterns';

import { sortBottleSizes } from '../bottles/describeSizes';
import type { RangeSwitchKey } from './activeFilters';
import type { BottleDataKey } from './filterData';
import type { FilterKey, ListFilterKey, RangeFilterKey, SwitchFilterKey } from './scopeFilters';

/** The label keys refer to messages of the filter sheet. */
export type RangeParams = {
  minLabelKey?: RangeLabelKey;
  maxLabelKey?: RangeLabelKey;
  regex?: string;
  leftIcon?: string;
};
export type RangeLabelKey = 'startDate' | 'endDate' | 'startYear' | 'endYear' | 'minimum' | 'maximum';

export type FilterBlock =
  | { filterType: 'SelectList' | 'NestedSelectList'; filterKey: ListFilterKey; filterable?: boolean }
  | { filterType: 'BlockRange' | 'DateRange'; filterKey: RangeFilterKey; childParams?: RangeParams }
  | { filterType: 'CheckboxToggle'; filterKey: SwitchFilterKey };

export type FilterType = FilterBlock['filterType'];

type FilterConfigEntry = {
  filterType: FilterType;
  blocks?: FilterBlock[];
  /** Set if the option data and the filter have different names. */
  filterDataKey?: BottleDataKey;
  optionsSortFunction?: (a: string, b: string) => number;
};

/** Every filter must have option data, except for `BlockRange`, whose numbers are typed. */
type WithOptions<Key> = Key extends BottleDataKey
  ? FilterConfigEntry
  : FilterConfigEntry & ({ filterType: 'BlockRange' } | { filterDataKey: BottleDataKey });

/** Filters on the filters screen. The switch of a range is in the range's sheet. */
export type FilterConfigKey = Exclude<FilterKey, RangeSwitchKey | 'iWines'>;

const range = (filterKey: RangeFilterKey, regex: string, leftIcon?: string): FilterBlock => ({
  filterType: 'BlockRange',
  filterKey,
  childParams: { minLabelKey: 'minimum', maxLabelKey: 'maximum', regex, ...(leftIcon && { leftIcon }) },
});

const toggle = (filterKey: SwitchFilterKey): FilterBlock => ({ filterType: 'CheckboxToggle', filterKey });

const dateRange = (filterKey: RangeFilterKey): FilterConfigEntry => ({
  filterType: 'DateRange',
  blocks: [{ filterType: 'DateRange', filterKey, childParams: { minLabelKey: 'startDate', maxLabelKey: 'endDate' } }],
});

/** In the order of the filters screen. */
export const filterConfig = {
  includePendingDeliveries: { filterType: 'CheckboxToggle' },
  locationBin: { filterType: 'NestedSelectList' },
  bottleSize: { filterType: 'SelectList', optionsSortFunction: sortBottleSizes },
  quantity: { filterType: 'BlockRange', blocks: [range('quantity', POSITIVE_DIGITS)] },
  personalScore: {
    filterType: 'BlockRange',
    blocks: [range('personalScore', POSITIVE_DIGITS_MAX_100), toggle('includeNonPersonalRated')],
  },
  communityScore: {
    filterType: 'BlockRange',
    blocks: [range('communityScore', POSITIVE_DIGITS_MAX_100), toggle('includeNonRated')],
  },
  drinkability: { filterType: 'BlockRange', blocks: [range('drinkability', DIGITS)] },
  drinkDates: { filterType: 'BlockRange', filterDataKey: 'beginConsume' },
  type: { filterType: 'SelectList' },
  variety: { filterType: 'SelectList', filterDataKey: 'masterVarietal' },
  vintage: {
    filterType: 'BlockRange',
    blocks: [{ filterType: 'BlockRange', filterKey: 'vintage' }, toggle('includeNV')],
  },
  producer: { filterType: 'SelectList' },
  country: { filterType: 'SelectList' },
  region: { filterType: 'SelectList' },
  subRegion: { filterType: 'SelectList' },
  appellation: { filterType: 'SelectList' },
  price: {
    filterType: 'BlockRange',
    blocks: [range('price', POSITIVE_DIGITS, 'CurrencyCircleDollar'), toggle('includeMissingPrice')],
  },
  value: {
    filterType: 'BlockRange',
    blocks: [range('value', POSITIVE_DIGITS, 'CurrencyCircleDollar'), toggle('includeMissingValue')],
  },
  store: { filterType: 'SelectList', filterDataKey: 'storeName' },
  purchaseDate: dateRange('purchaseDate'),
  consumedDate: dateRange('consumedDate'),
  deliveryDate: dateRange('deliveryDate'),
} as const satisfies { [Key in FilterConfigKey]: WithOptions<Key> };

export const getFilterConfig = (key: FilterConfigKey): FilterConfigEntry => filterConfig[key];

/** The blocks of a filter's sheet: a single one of the filter's own type unless it specifies others. */
export function getFilterBlocks(filterKey: FilterConfigKey): FilterBlock[] {
  const { filterType, blocks } = getFilterConfig(filterKey);
  return blocks ?? [{ filterType, filterKey, filterable: true } as FilterBlock];
}

const isListType = (filterType?: FilterType) => filterType === 'SelectList' || filterType === 'NestedSelectList';

export const isSelectList = (key: FilterConfigKey): key is ListFilterKey => isListType(filterConfig[key]?.filterType);

export const isSelectListRoute = (blocks: readonly FilterBlock[]) => isListType(blocks[0]?.filterType);
