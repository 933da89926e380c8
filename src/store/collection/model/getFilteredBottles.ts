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
  /** All bottles of the scope. Hand in the same list for as long as its bottles stay the same. */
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
 * The cards of a scope and the options that their bottles offer to the filters. Every step remembers its last result:
 * a letter typed searches the cards, another sort order brings the bottles together anew, and only changed filters or
 * bottles go through all of it.
 */
export function getFilteredBottles(input: CollectionQuery): FilteredBottles {
  const { scope, filters } = input;
  const passed = filterBottles(listBottles(input.scopeBottles), filters);
  const groups = groupScopeBottles(passed, input.sortKey, scope, input.drinkability, input.formula);
  const found = searchWineGroups(groups, input.query, getSearchFields(scope));
  const wines = filterWines(found, scope, filters);
  return {
    bottles: scope === 'drinkability' ? wines.filter(({ heldQuantity }) => heldQuantity > 0) : wines,
    filterData: createLazyFilterData(() => found.flatMap(({ listed }) => listed)),
  };
}
