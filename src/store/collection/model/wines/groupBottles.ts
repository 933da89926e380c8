import type { DrinkabilityReportRow } from '@/api/records/bottle';
import type { DrinkabilityFormulaName } from '@/constants/preferences';

import type { ListedBottle } from '../cellarBottles/listedBottles';
import { hasSameItems, rememberPerList } from '../rememberPerList';
import type { CollectionScope } from '../scopes';
import type { CollectionWine } from './collectionWine';
import { type BottleSums, createWine, sumUpBottles } from './createWine';
import { getUniqueBottleGroupingKey, type KeyField } from './groupingKeys';

/** A card with the bottles that it stands for, and what it takes to make it anew for fewer of them. */
export type WineGroup = {
  wine: CollectionWine;
  bottles: readonly ListedBottle[];
  scope: CollectionScope;
  sums: BottleSums;
  /** The text to search in, when it is the same for all its bottles: then one look decides for the whole card. */
  searchText?: string;
};

type GroupInput = Pick<WineGroup, 'bottles' | 'scope'> & Pick<CollectionWine, 'itemId' | 'drinkability'>;

/** The last group that each bottle was the first of. */
const latestGroups = new WeakMap<ListedBottle, WineGroup>();

function getSharedText(bottles: readonly ListedBottle[]): string | undefined {
  const text = bottles[0]?.searchText;
  for (const { searchText } of bottles) if (searchText !== text) return undefined;
  return text;
}

/**
 * The group of these bottles. It is the same object as the last time while nothing in it differs, so that the card's row
 * isn't drawn again; with another id or score only the card is made anew, not its sums.
 */
export function getWineGroup({ itemId, bottles, scope, drinkability }: GroupInput): WineGroup {
  const first = bottles[0] as ListedBottle;
  const latest = latestGroups.get(first);
  const known = latest?.scope === scope && hasSameItems(latest.bottles, bottles) ? latest : undefined;
  if (known?.wine.itemId === itemId && known.wine.drinkability === drinkability) return known;

  const sums = known?.sums ?? sumUpBottles(bottles, scope);
  const wine = createWine(itemId, first, sums, drinkability);
  const group = { wine, bottles, scope, sums, searchText: known ? known.searchText : getSharedText(bottles) };
  latestGroups.set(first, group);
  return group;
}

const indexByWine = rememberPerList((rows: readonly DrinkabilityReportRow[]) => {
  const index = new Map<number, DrinkabilityReportRow>();
  for (const row of rows) if (!index.has(row.iWine)) index.set(row.iWine, row);
  return index;
});

function agree(a: ListedBottle, b: ListedBottle, keys: readonly KeyField[]): boolean {
  // Most neighbours differ in their wine already, and a fixed field is read faster than one by its name in `keys`.
  if (a.iWine !== b.iWine) return false;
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
    // Bottles come wine by wine: most belong to the group of the one before, and need no key to find theirs.
    if (!previous || !agree(bottle, previous, keys)) {
      const itemId = getUniqueBottleGroupingKey({ bottle, keys });
      group = members.get(itemId) ?? [];
      if (!group.length) members.set(itemId, group);
    }
    group.push(bottle);
    previous = bottle;
  }
  const report = indexByWine(drinkability);
  const groups: WineGroup[] = [];
  members.forEach((listed, itemId) => {
    const score = report.get(listed[0]?.iWine ?? 0)?.[formula];
    groups.push(getWineGroup({ itemId, bottles: listed, scope, drinkability: score }));
  });
  return groups;
}

/** The same groups after a few bottles have changed; nothing when one of them belongs into another group now. */
export function replaceInGroups(
  groups: readonly WineGroup[],
  replaced: ReadonlyMap<ListedBottle, ListedBottle>,
  keys: readonly KeyField[],
): WineGroup[] | undefined {
  const wines = new Set<number>();
  for (const [former, bottle] of replaced) {
    if (!agree(former, bottle, keys)) return undefined;
    wines.add(bottle.iWine);
  }
  return groups.map((group) => {
    const { itemId, iWine, drinkability } = group.wine;
    if (!wines.has(iWine)) return group;
    const bottles = group.bottles.map((bottle) => replaced.get(bottle) ?? bottle);
    return getWineGroup({ itemId, bottles, scope: group.scope, drinkability });
  });
}
