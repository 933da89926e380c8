import type { DrinkabilityReportRow } from '@/api/records/bottle';
import type { DrinkabilityFormulaName } from '@/constants/preferences';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import { applyFilters } from '../filters/filter';
import type { ScopeFilters } from '../filters/scopeFilters';
import { aggregatedBottlesFilterFunctions } from '../filters/wineFilters';
import { listBottles, type ListedBottle } from '../cellarBottles/listedBottles';
import { memoizePerList } from '../memoizePerList';
import type { CollectionScope, CollectionSortKey } from '../scopes';
import type { WineGroup } from './createWine';
import { groupBottles } from './groupBottles';
import { getKeyFields, getSortKeyFields, type KeyField } from './groupingKeys';

/** One card for all bottles with the same values in the given fields. @public */
export const aggregateBottles = (
  bottles: readonly CellarBottle[],
  keys: readonly KeyField[],
  drinkability: readonly DrinkabilityReportRow[],
  scope: CollectionScope,
  formula?: DrinkabilityFormulaName,
): WineGroup[] => groupBottles(listBottles(bottles), keys, drinkability, scope, formula);

const groupForScope = memoizePerList(
  (
    bottles: readonly ListedBottle[],
    sortKeyFields: readonly KeyField[] | undefined,
    scope: CollectionScope,
    drinkability: readonly DrinkabilityReportRow[],
    formula: DrinkabilityFormulaName,
  ) => groupBottles(bottles, getKeyFields(scope, sortKeyFields), drinkability, scope, formula),
);

/** The groups of a scope's list, before `filterWines`. */
export const groupScopeBottles = (
  bottles: readonly ListedBottle[],
  sortKey: CollectionSortKey,
  scope: CollectionScope,
  drinkability: readonly DrinkabilityReportRow[],
  formula: DrinkabilityFormulaName,
) => groupForScope(bottles, getSortKeyFields(sortKey), scope, drinkability, formula);

/** Applies the filters that test a group as a whole, quantity and drinkability, except in the consumed scope. */
export const filterWines = memoizePerList(
  (wines: readonly WineGroup[], scope: CollectionScope, filters: ScopeFilters) =>
    scope === 'consumed' ? wines : applyFilters(wines, aggregatedBottlesFilterFunctions, filters),
);

/** The cards of a scope's list. */
export const aggregate = (
  bottles: readonly CellarBottle[],
  sortKey: CollectionSortKey,
  scope: CollectionScope,
  drinkability: readonly DrinkabilityReportRow[],
  filters: ScopeFilters,
  formula: DrinkabilityFormulaName,
) => filterWines(groupScopeBottles(listBottles(bottles), sortKey, scope, drinkability, formula), scope, filters);
