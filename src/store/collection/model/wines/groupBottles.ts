import type { DrinkabilityReportRow } from '@/api/records/bottle';
import type { DrinkabilityFormulaName } from '@/constants/preferences';

import type { ListedBottle } from '../cellarBottles/listedBottles';
import { hasSameItems, rememberPerList } from '../rememberPerList';
import type { CollectionScope } from '../scopes';
import type { CollectionWine } from './collectionWine';
import { createWine } from './createWine';
import type { KeyField } from './groupingKeys';

/** A card with the bottles that it stands for, and what it takes to make it anew for fewer of them. */
export type WineGroup = {
  wine: CollectionWine;
  bottles: readonly ListedBottle[];
  scope: CollectionScope;
  /** In these fields its bottles agree. */
  keys: readonly KeyField[];
  /** The text to search in, when it is the same for all its bottles: then one look decides for the whole card. */
  searchText?: string;
};

/** The last group that each bottle was the first of. */
const latestGroups = new WeakMap<ListedBottle, WineGroup>();

function getSharedText(bottles: readonly ListedBottle[]): string | undefined {
  const text = bottles[0]?.searchText;
  for (const { searchText } of bottles) if (searchText !== text) return undefined;
  return text;
}

/**
 * The group of these bottles. It is the same object as the last time while nothing in it differs, so that the card's row
 * isn't drawn again.
 */
export function getWineGroup(
  bottles: readonly ListedBottle[],
  { scope, keys }: Pick<WineGroup, 'scope' | 'keys'>,
  drinkability: number | undefined,
): WineGroup {
  const first = bottles[0] as ListedBottle;
  const latest = latestGroups.get(first);
  const known = latest?.scope === scope && hasSameItems(latest.bottles, bottles) ? latest : undefined;
  if (known && known.wine.drinkability === drinkability && hasSameItems(known.keys, keys)) return known;

  const wine = createWine({ listed: bottles, scope, keys, drinkability });
  const group = { wine, bottles, scope, keys, searchText: known ? known.searchText : getSharedText(bottles) };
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
  for (const key of keys) if (a[key] !== b[key] && (a[key] ?? '') !== (b[key] ?? '')) return false;
  return true;
}

/** Brings together the bottles that agree in the given fields. They come wine by wine. */
function divideBottles(bottles: readonly ListedBottle[], keys: readonly KeyField[]): ListedBottle[][] {
  const groups: ListedBottle[][] = [];
  const isEachAlone = keys.includes('iBottle');
  let startOfWine = 0;
  let previous: ListedBottle | undefined;
  let group: ListedBottle[] | undefined;
  for (const bottle of bottles) {
    if (previous?.iWine !== bottle.iWine) startOfWine = groups.length;
    // Most belong to the group of the one before.
    if (!previous || !agree(bottle, previous, keys)) {
      group = undefined;
      for (let index = startOfWine; index < groups.length && !group && !isEachAlone; index++) {
        if (agree(bottle, groups[index]![0]!, keys)) group = groups[index];
      }
    }
    if (group) group.push(bottle);
    else groups.push((group = [bottle]));
    previous = bottle;
  }
  return groups;
}

/** One group for all bottles that agree in the given fields. */
export function groupBottles(
  bottles: readonly ListedBottle[],
  keys: readonly KeyField[],
  drinkability: readonly DrinkabilityReportRow[],
  scope: CollectionScope,
  formula: DrinkabilityFormulaName = 'Available',
): WineGroup[] {
  const report = indexByWine(drinkability);
  const look = { scope, keys };
  return divideBottles(bottles, keys).map((listed) =>
    getWineGroup(listed, look, report.get(listed[0]?.iWine ?? 0)?.[formula]),
  );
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
    const { iWine, drinkability } = group.wine;
    if (!wines.has(iWine)) return group;
    const bottles = group.bottles.map((bottle) => replaced.get(bottle) ?? bottle);
    return getWineGroup(bottles, group, drinkability);
  });
}
