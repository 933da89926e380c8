import {
  filterConfig,
  getFilterConfig,
  isSelectList,
  type FilterConfigKey,
} from '@/store/collection/model/filters/filterConfig';
import type { BottleDataKey, FilterData } from '@/store/collection/model/filters/filterData';
import type { FilterKey } from '@/store/collection/model/filters/scopeFilters';

const NONE: readonly string[] = [];

const isOffered = (key: FilterKey): key is FilterConfigKey => key in filterConfig;

/** The values that the bottles offer to a list or to the limits of a calendar. */
export function getFilterOptions(
  key: FilterKey,
  value: unknown,
  filteredBottles: { filterData: FilterData },
): readonly string[] {
  if (!isOffered(key)) return NONE;
  // `filterConfig` names the data of every filter that has none under its own key.
  const { filterType, filterDataKey = key as BottleDataKey } = getFilterConfig(key);
  // Numbers are typed, and gathering the data takes long.
  if (filterType === 'BlockRange' || filterType === 'CheckboxToggle') return NONE;
  const options = filteredBottles.filterData[filterDataKey] ?? NONE;
  // A chosen option stays in the list, also when no bottle that is left has it.
  return isSelectList(key) && Array.isArray(value) && value.length
    ? [...new Set([...(value as string[]), ...options])]
    : options;
}
