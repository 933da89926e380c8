import { weakMapMemoize } from '@reduxjs/toolkit';

import type { DrinkabilityReportRow } from '@/api/records/bottle';
import type { DrinkabilityFormulaName } from '@/constants/preferences';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import { applyFilters } from '../filters/filter';
import type { ScopeFilters } from '../filters/scopeFilters';
import { aggregatedBottlesFilterFunctions } from '../filters/wineFilters';
import type { CollectionScope, CollectionSortKey } from '../scopes';
import { CollectionWine } from './collectionWine';
import { getKeyFields, getUniqueBottleGroupingKey, type KeyField } from './groupingKeys';

/** By the first bottle of each card. */
const latestWines = new WeakMap<CellarBottle, CollectionWine>();

/** Returns the previous card if nothing in it has changed, so that its row isn't rendered again. */
function reuseIfUnchanged(wine: CollectionWine): CollectionWine {
  const latest = latestWines.get(wine.first);
  const isUnchanged =
    latest?.itemId === wine.itemId &&
    latest.scope === wine.scope &&
    latest.drinkability === wine.drinkability &&
    latest.quantity === wine.quantity &&
    latest.bottles.every((bottle, index) => bottle === wine.bottles[index]);
  if (isUnchanged) return latest;
  latestWines.set(wine.first, wine);
  return wine;
}

const indexByWine = weakMapMemoize(
  (report: readonly DrinkabilityReportRow[]) => new Map(report.map((row) => [row.iWine, row])),
);

/** One card for all bottles with the same values in the given fields, in the order of their first bottles. */
export function aggregateBottles(
  bottles: readonly CellarBottle[],
  keys: readonly KeyField[],
  drinkability: readonly DrinkabilityReportRow[],
  scope: CollectionScope,
  formula: DrinkabilityFormulaName = 'Available',
): CollectionWine[] {
  // Not `groupBy`: objects don't keep the order of keys that are numbers, such as a wine's id.
  const groups = new Map<string, CellarBottle[]>();
  for (const bottle of bottles) {
    const itemId = getUniqueBottleGroupingKey({ bottle, keys });
    const group = groups.get(itemId);
    if (group) group.push(bottle);
    else groups.set(itemId, [bottle]);
  }
  const report = indexByWine(drinkability);
  return Array.from(groups, ([itemId, group]) =>
    reuseIfUnchanged(new CollectionWine(itemId, group, scope, report.get(group[0]!.iWine)?.[formula])),
  );
}

/** The cards of a scope's list. Limited to the latest lists, because each may contain a card for every wine. */
export const aggregate = weakMapMemoize(
  (
    bottles: readonly CellarBottle[],
    sortKey: CollectionSortKey,
    scope: CollectionScope,
    drinkability: readonly DrinkabilityReportRow[],
    filters: ScopeFilters,
    formula: DrinkabilityFormulaName,
  ): readonly CollectionWine[] => {
    const wines = aggregateBottles(bottles, getKeyFields(scope, sortKey), drinkability, scope, formula);
    return scope === 'consumed' ? wines : applyFilters(wines, aggregatedBottlesFilterFunctions, filters);
  },
  { maxSize: 10 },
);
