import { useAppDispatch, useAppSelector } from '@/store/store';
import { selectFilterStateByFilterKey } from '@/store/collection/cellarSelectors';
import { setFiltersArray } from '@/store/collection/cellarSlice';
import { getFilterRecordKey, type FilterKey, type ScopeFilters } from '@/store/collection/model/filters/scopeFilters';
import type { CollectionScope } from '@/store/collection/model/scopes';

import { useFilteredBottles } from '../FilteredBottlesProvider';
import { getFilterOptions } from './getFilterOptions';
import { getShownExtremes } from './ranges/getShownExtremes';

/** A filter's value and its setter, which applies changes immediately, without a draft. */
export function useFilterValue<Key extends FilterKey>(filterKey: Key, scope: CollectionScope) {
  const dispatch = useAppDispatch();
  return {
    filterValue: useAppSelector((state) => selectFilterStateByFilterKey(state, filterKey)),
    dispatchUpdate: (value: ScopeFilters[Key]) =>
      void dispatch(setFiltersArray({ [getFilterRecordKey(scope)]: { [filterKey]: value } })),
  };
}

/** Also returns the filter's options: the values that the remaining bottles have. */
export function useCellarFilter<Key extends FilterKey>(filterKey: Key, scope: CollectionScope, withDefaults = false) {
  const filter = useFilterValue(filterKey, scope);
  // A cleared range must show the extremes again immediately.
  const filteredBottles = useFilteredBottles({ isImmediate: withDefaults });
  return {
    ...filter,
    filterOptions: getFilterOptions(filterKey, filter.filterValue, filteredBottles),
    /** The smallest and largest value of the remaining wines, for ranges without a bound. */
    defaultValue: withDefaults ? getShownExtremes(filterKey, filteredBottles.bottles) : {},
  };
}
