import type { DrinkabilityReportRow } from '@/api/records/bottle';
import type { DrinkabilityFormulaName } from '@/constants/preferences';

import type { ListedBottle } from '../listedBottles';
import { rememberPerList } from '../rememberPerList';
import type { CollectionScope } from '../scopes';
import type { CollectionWine } from './collectionWine';
import { type BottleSums, createWine, sumUpBottles } from './createWine';
import { getUniqueBottleGroupingKey, type KeyField } from './groupingKeys';

/** A card and the bottles behind it. */
export type WineGroup = {
  wine: CollectionWine;
  bottles: readonly ListedBottle[];
  scope: CollectionScope;
  sums: BottleSums;
  /** The keywords, when all its bottles have the same. */
  searchText?: string;
};

type GroupInput = Pick<WineGroup, 'bottles' | 'scope'> & Pick<CollectionWine, 'itemId' | 'drinkability'>;

const latestGroups = new WeakMap<ListedBottle, WineGroup>();

/** A card whose bottles stay remains the same object, so that its row isn't drawn again. */
export function getWineGroup({ itemId, bottles, scope, drinkability }: GroupInput): WineGroup {
  const first = bottles[0] as ListedBottle;
  const latest = latestGroups.get(first);
  const hasSameBottles =
    latest?.scope === scope &&
    latest.bottles.length === bottles.length &&
    latest.bottles.every((bottle, index) => bottle === bottles[index]);
  if (hasSameBottles && latest.wine.itemId === itemId && latest.wine.drinkability === drinkability) return latest;

  const sums = hasSameBottles ? latest.sums : sumUpBottles(bottles, scope);
  const { searchText } = first;
  const group = {
    wine: createWine(itemId, first, sums, drinkability),
    bottles,
    scope,
    sums,
    searchText: bottles.every((bottle) => bottle.searchText === searchText) ? searchText : undefined,
  };
  latestGroups.set(first, group);
  return group;
}

const indexByWine = rememberPerList((rows: readonly DrinkabilityReportRow[]) => {
  const index = new Map<number, DrinkabilityReportRow>();
  for (const row of rows) if (!index.has(row.iWine)) index.set(row.iWine, row);
  return index;
});

function agree(a: ListedBottle, b: ListedBottle, keys: readonly KeyField[]): boolean {
  for (const key of keys) if (a[key] !== b[key]) return false;
  return true;
}

/** One group for all bottles that agree in the given fields. */
export function groupBottles(
  bottles: readonly ListedBottle[],
  keys: readonly KeyField[],
  drinkability: readonly DrinkabilityReportRow[],
  scope: CollectionScope,
  formula: DrinkabilityFormulaName = 'Available',
): WineGroup[] {
  const members = new Map<string, ListedBottle[]>();
  let group: ListedBottle[] = [];
  let previous: ListedBottle | undefined;
  for (const bottle of bottles) {
    // Most bottles belong with the one before, so that their key needn't be written.
    if (!previous || !agree(bottle, previous, keys)) {
      const itemId = getUniqueBottleGroupingKey({ bottle, keys });
      group = members.get(itemId) ?? [];
      if (!group.length) members.set(itemId, group);
    }
    group.push(bottle);
    previous = bottle;
  }
  const report = indexByWine(drinkability);
  return Array.from(members, ([itemId, listed]) =>
    getWineGroup({ itemId, bottles: listed, scope, drinkability: report.get(listed[0]?.iWine ?? 0)?.[formula] }),
  );
}
