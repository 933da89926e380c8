import type { DrinkabilityReportRow } from '@/api/records/bottle';
import type { DrinkabilityFormulaName } from '@/constants/preferences';

import type { CellarBottle } from './cellarBottles/cellarBottle';
import { filterBottles } from './filters/bottleFilters';
import { type FilterData, createLazyFilterData } from './filters/filterData';
import type { ScopeFilters } from './filters/scopeFilters';
import { listBottles } from './cellarBottles/listedBottles';
import { memoizePerList } from './memoizePerList';
import type { CollectionScope, CollectionSortKey } from './scopes';
import { getSearchFields, searchBottles } from './search/fuzzySearchCellar';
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

const findBottles = memoizePerList(
  (bottles: readonly CellarBottle[], filters: ScopeFilters, query: string, scope: CollectionScope) =>
    searchBottles(filterBottles(listBottles(bottles), filters), query, getSearchFields(scope)),
);

/** The cards of a scope, and the filter options of their bottles. */
export function getFilteredBottles(input: CollectionQuery): FilteredBottles {
  const { scope, filters } = input;
  const found = findBottles(input.scopeBottles, filters, input.query, scope);
  const groups = groupScopeBottles(found, input.sortKey, scope, input.drinkability, input.formula);
  const wines = filterWines(groups, scope, filters);
  return {
    bottles: scope === 'drinkability' ? wines.filter(({ unconsumedQuantity }) => unconsumedQuantity > 0) : wines,
    filterData: createLazyFilterData(() => found),
  };
}
