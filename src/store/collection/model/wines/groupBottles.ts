import type { DrinkabilityReportRow } from '@/api/records/bottle';
import type { DrinkabilityFormulaName } from '@/constants/preferences';

import type { ListedBottle } from '../cellarBottles/listedBottles';
import { hasSameItems, memoizePerList } from '../memoizePerList';
import type { CollectionScope } from '../scopes';
import { createWine, type WineGroup } from './createWine';
import type { KeyField } from './groupingKeys';

/** Returns the previous group of these bottles if nothing in it has changed, so that its row isn't rendered again. */
function getWineGroup(
  listed: readonly ListedBottle[],
  options: WineGroup['options'],
  drinkability: number | undefined,
): WineGroup {
  const first = listed[0]!;
  const cached = first.latestGroup;
  const isUnchanged =
    cached?.options.scope === options.scope &&
    cached.drinkability === drinkability &&
    hasSameItems(cached.options.keys, options.keys) &&
    hasSameItems(cached.listed, listed);
  return isUnchanged ? cached : (first.latestGroup = createWine(listed, options, drinkability));
}

const indexByWine = memoizePerList((rows: readonly DrinkabilityReportRow[]) => {
  const index = new Map<number, DrinkabilityReportRow>();
  for (const row of rows) if (!index.has(row.iWine)) index.set(row.iWine, row);
  return index;
});

const includePlace = (keys: readonly KeyField[]) => keys.includes('location') && keys.includes('bin');

/** Reads the fields by literal names, which is faster on phones: lists by place compare many bottles. */
const haveSamePlace = (a: ListedBottle, b: ListedBottle) =>
  (a.bin ?? '') === (b.bin ?? '') && (a.location ?? '') === (b.location ?? '');

function compareIn(keys: readonly KeyField[]) {
  const hasPlace = includePlace(keys);
  const otherKeys = hasPlace ? keys.filter((key) => key !== 'bin' && key !== 'location') : keys;
  return (a: ListedBottle, b: ListedBottle): boolean => {
    if (hasPlace && !haveSamePlace(a, b)) return false;
    for (let index = 0; index < otherKeys.length; index++) {
      const key = otherKeys[index]!;
      if (a[key] !== b[key] && (a[key] ?? '') !== (b[key] ?? '')) return false;
    }
    return true;
  };
}

/** Splits the bottles by wine: in every list those of a wine are adjacent. */
const divideByWine = memoizePerList((bottles: readonly ListedBottle[]): readonly ListedBottle[][] => {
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

/** Splits the bottles of a wine into groups of bottles that `areEqual`, and adds these to `groups`. */
function divideWine(wine: ListedBottle[], areEqual: ReturnType<typeof compareIn>, groups: ListedBottle[][]) {
  const start = groups.length;
  let latest = wine;
  groups.push(latest);
  for (let index = 1; index < wine.length; index++) {
    const bottle = wine[index]!;
    // Tries the latest group first: bottles that were bought together are adjacent.
    if (!areEqual(bottle, latest[0]!)) {
      // Copied only now, because most wines stay in one group whatever the keys.
      if (latest === wine) groups[start] = wine.slice(0, index);
      let groupIndex = start;
      while (groupIndex < groups.length && !areEqual(bottle, groups[groupIndex]![0]!)) groupIndex++;
      latest = groups[groupIndex] ??= [];
    }
    if (latest !== wine) latest.push(bottle);
  }
}

/** Groups the bottles with the same values in the given fields. Those of different wines are always separate. */
function divideBottles(bottles: readonly ListedBottle[], keys: readonly KeyField[]) {
  if (keys.includes('iBottle')) return bottles.map((bottle) => [bottle]);
  const wines = divideByWine(bottles);
  const otherKeys = keys.filter((key) => key !== 'iWine');
  if (!otherKeys.length) return wines;
  const areEqual = compareIn(otherKeys);
  const groups: ListedBottle[][] = [];
  for (const wine of wines) divideWine(wine, areEqual, groups);
  return groups;
}

export function groupBottles(
  bottles: readonly ListedBottle[],
  keys: readonly KeyField[],
  drinkability: readonly DrinkabilityReportRow[],
  scope: CollectionScope,
  formula: DrinkabilityFormulaName = 'Available',
): WineGroup[] {
  const report = indexByWine(drinkability);
  const options = { scope, keys, hasPlace: includePlace(keys) };
  return divideBottles(bottles, keys).map((listed) =>
    getWineGroup(listed, options, report.get(listed[0]?.iWine ?? 0)?.[formula]),
  );
}
