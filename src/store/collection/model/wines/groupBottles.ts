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
  /** Whether its bottles have the same keywords and product codes: then one look decides for the whole card. */
  repeatsWine: boolean;
};

function repeatWine(bottles: readonly ListedBottle[]): boolean {
  const { searchText, upcInfo } = bottles[0]!;
  for (const bottle of bottles) if (bottle.searchText !== searchText || bottle.upcInfo !== upcInfo) return false;
  return true;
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
  const latest = first.latestGroup;
  const known = latest?.scope === scope && hasSameItems(latest.bottles, bottles) ? latest : undefined;
  if (known && known.wine.drinkability === drinkability && hasSameItems(known.keys, keys)) return known;

  const wine = createWine({ listed: bottles, scope, keys, drinkability });
  const group = { wine, bottles, scope, keys, repeatsWine: known?.repeatsWine ?? repeatWine(bottles) };
  first.latestGroup = group;
  return group;
}

const indexByWine = rememberPerList((rows: readonly DrinkabilityReportRow[]) => {
  const index = new Map<number, DrinkabilityReportRow>();
  for (const row of rows) if (!index.has(row.iWine)) index.set(row.iWine, row);
  return index;
});

function agree(a: ListedBottle, b: ListedBottle, keys: readonly KeyField[]): boolean {
  for (const key of keys) if (a[key] !== b[key] && (a[key] ?? '') !== (b[key] ?? '')) return false;
  return true;
}

/** The bottles of each wine, which follow one another in every list. */
const divideByWine = rememberPerList((bottles: readonly ListedBottle[]): readonly ListedBottle[][] => {
  const wines: ListedBottle[][] = [];
  let wine: ListedBottle[] = [];
  let iWine: number | undefined;
  for (const bottle of bottles) {
    if (bottle.iWine === iWine) wine.push(bottle);
    else wines.push((wine = [bottle]));
    iWine = bottle.iWine;
  }
  return wines;
});

const agreeAll = (bottles: readonly ListedBottle[], keys: readonly KeyField[]) => {
  for (const bottle of bottles) if (!agree(bottle, bottles[0]!, keys)) return false;
  return true;
};

/** Brings together the bottles that agree in the given fields. Those of two wines never do. */
function divideBottles(bottles: readonly ListedBottle[], keys: readonly KeyField[]) {
  if (keys.includes('iBottle')) return bottles.map((bottle) => [bottle]);
  const otherKeys = keys.filter((key) => key !== 'iWine');
  const groups: ListedBottle[][] = [];
  for (const wine of divideByWine(bottles)) {
    // Most wines stay whole, whatever the keys.
    if (agreeAll(wine, otherKeys)) {
      groups.push(wine);
      continue;
    }
    const startOfWine = groups.length;
    for (const bottle of wine) {
      let index = startOfWine;
      while (index < groups.length && !agree(bottle, groups[index]![0]!, otherKeys)) index += 1;
      if (index === groups.length) groups.push([]);
      groups[index]!.push(bottle);
    }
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
