import type { DrinkabilityReportRow } from '@/api/records/bottle';
import type { DrinkabilityFormulaName } from '@/constants/preferences';

import type { CellarBottle } from './cellarBottles/cellarBottle';
import { filterBottles } from './filters/bottleFilters';
import { type FilterData, createLazyFilterData } from './filters/filterData';
import type { ScopeFilters } from './filters/scopeFilters';
import { listBottles } from './cellarBottles/listedBottles';
import type { CollectionScope, CollectionSortKey } from './scopes';
import { getSearchFields, searchWineGroups } from './search/fuzzySearchCellar';
import { filterWines, groupScopeBottles } from './wines/aggregateBottles';
import type { WineGroup } from './wines/createWine';

export type CollectionQuery = {
  /** All bottles of the scope. Pass the same array while they don't change: results are memoized by its identity. */
  scopeBottles: readonly CellarBottle[];
  scope: CollectionScope;
  sortKey: CollectionSortKey;
  filters: ScopeFilters;
  query: string;
  drinkability: readonly DrinkabilityReportRow[];
  formula: DrinkabilityFormulaName;
};

export type FilteredBottles = { bottles: readonly WineGroup[]; filterData: FilterData };

/**
 * The cards of a scope, and the filter options of their bottles. Filtering and grouping are memoized: a new search
 * text repeats neither, a new sort order only the grouping.
 */
export function getFilteredBottles(input: CollectionQuery): FilteredBottles {
  const { scope, filters } = input;
  const passed = filterBottles(listBottles(input.scopeBottles), filters);
  const groups = groupScopeBottles(passed, input.sortKey, scope, input.drinkability, input.formula);
  const found = searchWineGroups(groups, input.query, getSearchFields(scope));
  const wines = filterWines(found, scope, filters);
  return {
    bottles: scope === 'drinkability' ? wines.filter(({ unconsumedQuantity }) => unconsumedQuantity > 0) : wines,
    filterData: createLazyFilterData(() => found.flatMap(({ listed }) => listed)),
  };
}
