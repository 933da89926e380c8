import { useAppDispatch, useAppSelector } from '@/store/store';
import { selectFilterStateByFilterKey } from '@/store/collection/cellarSelectors';
import { setFiltersArray } from '@/store/collection/cellarSlice';
import { getFilterRecordKey, type FilterKey, type ScopeFilters } from '@/store/collection/model/filters/scopeFilters';
import type { CollectionScope } from '@/store/collection/model/scopes';

import { useFilteredBottles } from '../FilteredBottlesProvider';
import { getFilterOptions } from './getFilterOptions';
import { getShownExtremes } from './ranges/getShownExtremes';

/** How every filter control reads its filter and writes it back, at once and without a draft. */
export function useCellarFilter<Key extends FilterKey>(filterKey: Key, scope: CollectionScope, withDefaults = false) {
  const dispatch = useAppDispatch();
  const filterValue = useAppSelector((state) => selectFilterStateByFilterKey(state, filterKey));
  // A range that is cleared begins anew with the extremes.
  const filteredBottles = useFilteredBottles({ atOnce: withDefaults });

  return {
    filterValue,
    /** What the wines that are still shown offer to the filter. */
    filterOptions: getFilterOptions(filterKey, filterValue, filteredBottles),
    /** The extremes among them, for ranges that have no bound. */
    defaultValue: withDefaults ? getShownExtremes(filterKey, filteredBottles.bottles) : {},
    dispatchUpdate: (value: ScopeFilters[Key]) =>
      void dispatch(setFiltersArray({ [getFilterRecordKey(scope)]: { [filterKey]: value } })),
  };
}
