import { weakMapMemoize } from '@reduxjs/toolkit';

import type { DrinkabilityReportRow } from '@/api/records/bottle';
import { BottleState } from '@/constants/bottles';
import type { DrinkabilityFormulaName } from '@/constants/preferences';

import type { CellarBottle } from './cellarBottles/cellarBottle';
import { sortByName } from './cellarBottles/sortByName';
import { filterBottles } from './filters/bottleFilters';
import { type FilterData, createLazyFilterData } from './filters/filterData';
import type { ScopeFilters } from './filters/scopeFilters';
import type { CollectionScope, CollectionSortKey } from './scopes';
import { fuzzySearchCellar, getSearchFields } from './search/fuzzySearchCellar';
import { aggregate } from './wines/aggregateBottles';
import type { CollectionWine } from './wines/collectionWine';

export type CollectionQuery = {
  /** All bottles of the scope. */
  scopeBottles: readonly CellarBottle[];
  scope: CollectionScope;
  sortKey: CollectionSortKey;
  filters: ScopeFilters;
  query: string;
  drinkability: readonly DrinkabilityReportRow[];
  formula: DrinkabilityFormulaName;
};

export type FilteredBottles = { bottles: readonly CollectionWine[]; filterData: FilterData };

/** Limited, because each typed letter has its own result. */
const findBottles = weakMapMemoize(
  (bottles: readonly CellarBottle[], filters: ScopeFilters, query: string, scope: CollectionScope) =>
    fuzzySearchCellar(filterBottles(sortByName(bottles), filters), query, getSearchFields(scope)),
  { maxSize: 10 },
);

/** The cards of a scope, and the filter options of their bottles. */
export function getFilteredBottles(input: CollectionQuery): FilteredBottles {
  const { scope, filters } = input;
  const found = findBottles(input.scopeBottles, filters, input.query, scope);
  const wines = aggregate(found, input.sortKey, scope, input.drinkability, filters, input.formula);
  return {
    bottles:
      scope === 'drinkability'
        ? wines.filter(({ bottles }) => bottles.some(({ bottleState }) => bottleState !== BottleState.CONSUMED))
        : wines,
    filterData: createLazyFilterData(found),
  };
}
