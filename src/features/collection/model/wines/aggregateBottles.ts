import type { DrinkabilityReportRow } from '@/api/records/bottle';
import type { DrinkabilityFormulaName } from '@/constants/preferences';
import { learnTextOrder } from '@/utils/textOrder';

import type { CellarBottle } from '../cellarBottle';
import { applyFilters } from '../filters/filter';
import type { ScopeFilters } from '../filters/scopeFilters';
import { aggregatedBottlesFilterFunctions } from '../filters/wineFilters';
import { rememberPerList } from '../rememberPerList';
import type { CollectionScope, CollectionSortKey } from '../scopes';
import type { CollectionWine } from './collectionWine';
import { createWine } from './createWine';
import { sortWineByVintageAndNameAsc } from './sortWines';

type KeyField = keyof CellarBottle;

/** Sort orders that take a wine apart: in their lists the bottles of a card agree in these fields as well. */
const SORT_KEY_FIELDS: { [Key in CollectionSortKey]?: readonly KeyField[] } = {
  purchaseDate: ['purchaseDate'],
  size: ['size'],
  price: ['price'],
  store: ['storeName'],
  deliveryDate: ['deliveryDate'],
  location: ['location', 'bin'],
};

function getKeyFields(scope: CollectionScope, sortKeyFields: readonly KeyField[] = []): readonly KeyField[] {
  if (scope === 'consumed') return ['iBottle'];
  if (scope === 'purchased') return [...new Set<KeyField>(['iWine', 'purchaseDate', ...sortKeyFields])];
  return ['iWine', ...sortKeyFields];
}

/** Bottles with the same text share a card. */
export function getUniqueBottleGroupingKey<Item extends object>({
  bottle,
  keys,
}: {
  bottle: Item;
  keys: readonly (keyof Item)[];
}): string {
  let text = '';
  keys.forEach((key, index) => (text += `${index ? '-' : ''}${bottle[key] ?? ''}`));
  return text;
}

/** A card and the bottles behind it. */
export type WineGroup = { wine: CollectionWine; bottles: readonly CellarBottle[]; scope: CollectionScope };

const latestGroups = new WeakMap<CellarBottle, WineGroup>();

/** A card whose bottles stay remains the same object, so that its row isn't drawn again. */
export function getWineGroup(
  itemId: string,
  bottles: readonly [CellarBottle, ...CellarBottle[]],
  scope: CollectionScope,
  drinkability?: number,
): WineGroup {
  const known = latestGroups.get(bottles[0]);
  if (
    known?.wine.itemId === itemId &&
    known.scope === scope &&
    known.wine.drinkability === drinkability &&
    known.bottles.length === bottles.length &&
    known.bottles.every((bottle, index) => bottle === bottles[index])
  ) {
    return known;
  }
  const group = { wine: createWine(itemId, bottles, scope, drinkability), bottles, scope };
  latestGroups.set(bottles[0], group);
  return group;
}

const indexByWine = rememberPerList((rows: readonly DrinkabilityReportRow[]) => {
  const index = new Map<number, DrinkabilityReportRow>();
  for (const row of rows) if (!index.has(row.iWine)) index.set(row.iWine, row);
  return index;
});
function groupBottles(
  bottles: readonly CellarBottle[],
  keys: readonly KeyField[],
  drinkability: readonly DrinkabilityReportRow[],
  scope: CollectionScope,
  formula: DrinkabilityFormulaName = 'Available',
): WineGroup[] {
  const members = new Map<string, [CellarBottle, ...CellarBottle[]]>();
  for (const bottle of bottles) {
    const itemId = getUniqueBottleGroupingKey({ bottle, keys });
    const group = members.get(itemId);
    if (group) group.push(bottle);
    else members.set(itemId, [bottle]);
  }
  const report = indexByWine(drinkability);
  const groups = [...members].map(([itemId, group]) =>
    getWineGroup(itemId, group, scope, report.get(group[0].iWine)?.[formula]),
  );
  // Nothing asks for an order here, but what comes by name spares the sections most of their sorting.
  learnTextOrder(groups.map(({ wine }) => wine.sortWine ?? ''));
  return groups.sort((a, b) => sortWineByVintageAndNameAsc(a.wine, b.wine));
}

export const aggregateBottles = (...input: Parameters<typeof groupBottles>): CollectionWine[] =>
  groupBottles(...input).map(({ wine }) => wine);

const groupForScope = rememberPerList(
  (
    bottles: readonly CellarBottle[],
    sortKeyFields: readonly KeyField[] | undefined,
    scope: CollectionScope,
    drinkability: readonly DrinkabilityReportRow[],
    formula: DrinkabilityFormulaName,
  ) => groupBottles(bottles, getKeyFields(scope, sortKeyFields), drinkability, scope, formula),
);

/** The cards of a scope's list, not filtered yet. */
export const groupScopeBottles = (
  bottles: readonly CellarBottle[],
  sortKey: CollectionSortKey,
  scope: CollectionScope,
  drinkability: readonly DrinkabilityReportRow[],
  formula: DrinkabilityFormulaName,
) => groupForScope(bottles, SORT_KEY_FIELDS[sortKey], scope, drinkability, formula);

/** The cards that pass the filters on whole cards, which the consumed bottles don't have. */
export function filterWines(groups: readonly WineGroup[], scope: CollectionScope, filters: ScopeFilters) {
  const wines = groups.map(({ wine }) => wine);
  return scope === 'consumed' ? wines : applyFilters(wines, aggregatedBottlesFilterFunctions, filters);
}

export const aggregate = (
  bottles: readonly CellarBottle[],
  sortKey: CollectionSortKey,
  scope: CollectionScope,
  drinkability: readonly DrinkabilityReportRow[],
  filters: ScopeFilters,
  formula: DrinkabilityFormulaName,
) => filterWines(groupScopeBottles(bottles, sortKey, scope, drinkability, formula), scope, filters);
