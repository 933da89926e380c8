import { useAppDispatch, useAppSelector } from '@/store/store';
import { selectFilterStateByFilterKey } from '@/store/collection/cellarSelectors';
import { setFiltersArray } from '@/store/collection/cellarSlice';
import { getFilterRecordKey, type FilterKey, type ScopeFilters } from '@/store/collection/model/filters/scopeFilters';
import type { CollectionScope } from '@/store/collection/model/scopes';

import { useFilteredBottles } from '../FilteredBottlesProvider';
import { getFilterOptions } from './getFilterOptions';
import { getShownExtremes } from './ranges/getShownExtremes';

/** What a filter holds, and how to change it: at once and without a draft. */
export function useFilterValue<Key extends FilterKey>(filterKey: Key, scope: CollectionScope) {
  const dispatch = useAppDispatch();
  return {
    filterValue: useAppSelector((state) => selectFilterStateByFilterKey(state, filterKey)),
    dispatchUpdate: (value: ScopeFilters[Key]) =>
      void dispatch(setFiltersArray({ [getFilterRecordKey(scope)]: { [filterKey]: value } })),
  };
}

/** The same with what the wines that are still shown offer to the filter. */
export function useCellarFilter<Key extends FilterKey>(filterKey: Key, scope: CollectionScope, withDefaults = false) {
  const filter = useFilterValue(filterKey, scope);
  // A range that is cleared begins anew with the extremes.
  const filteredBottles = useFilteredBottles({ atOnce: withDefaults });
  return {
    ...filter,
    filterOptions: getFilterOptions(filterKey, filter.filterValue, filteredBottles),
    /** The extremes among them, for ranges that have no bound. */
    defaultValue: withDefaults ? getShownExtremes(filterKey, filteredBottles.bottles) : {},
  };
}
