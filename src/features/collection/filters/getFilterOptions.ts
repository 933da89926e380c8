import {
  filterConfig,
  getFilterConfig,
  isSelectList,
  type FilterConfigKey,
} from '@/store/collection/model/filters/filterConfig';
import type { BottleDataKey, FilterData } from '@/store/collection/model/filters/filterData';
import type { FilterKey } from '@/store/collection/model/filters/scopeFilters';

const NONE: readonly string[] = [];

const isAvailable = (key: FilterKey): key is FilterConfigKey => key in filterConfig;

/** The bottles' values, as options of a list or limits of a calendar. */
export function getFilterOptions(
  key: FilterKey,
  value: unknown,
  filteredBottles: { filterData: FilterData },
): readonly string[] {
  if (!isAvailable(key)) return NONE;
  // Without `filterDataKey`, the data has the same key as the filter.
  const { filterType, filterDataKey = key as BottleDataKey } = getFilterConfig(key);
  // Typed numbers and toggles need no options, which are slow to collect.
  if (filterType === 'BlockRange' || filterType === 'CheckboxToggle') return NONE;
  const options = filteredBottles.filterData[filterDataKey] ?? NONE;
  // Selected options stay in the list, even if none of the remaining bottles has them.
  return isSelectList(key) && Array.isArray(value) && value.length
    ? [...new Set([...(value as string[]), ...options])]
    : options;
}
