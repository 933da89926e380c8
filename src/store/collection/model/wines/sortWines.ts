import { compareTexts, getNameRank } from '@/utils/texts/textOrder';

import { memoizePerList } from '../memoizePerList';
import type { CollectionWine } from './collectionWine';

type Wines = readonly CollectionWine[];

function areSortedByName(wines: Wines): boolean {
  let lastName: string | undefined;
  let lastRank = -1;
  let lastVintage = Infinity;
  for (const { sortWine = '', vintage } of wines) {
    const rank = sortWine === lastName ? lastRank : getNameRank(sortWine);
    if (rank === undefined || rank < lastRank || (rank === lastRank && vintage > lastVintage)) return false;
    lastName = sortWine;
    lastRank = rank;
    lastVintage = vintage;
  }
  return true;
}

/** By name, then newest vintage first, non-vintage wines last. Returns the list itself if it is sorted, as most are. */
export const sortByName = memoizePerList((wines: Wines): Wines =>
  areSortedByName(wines)
    ? wines
    : [...wines].sort((a, b) => compareTexts(a.sortWine ?? '', b.sortWine ?? '') || b.vintage - a.vintage),
);

export type GetSortValue = (wine: CollectionWine) => number | string;

const sortValues = (values: (number | string)[]) =>
  values.every((value) => typeof value === 'number') ? Array.from(Float64Array.from(values).sort()) : values.sort();

/** Stable in both directions. Sorts only the distinct values, without a compare function: Hermes is slow to call it. */
export function sortByValue(wines: Wines, getValue: GetSortValue, isDescending: boolean): Wines {
  const winesByValue = new Map<number | string, CollectionWine[]>();
  for (const wine of wines) {
    const value = getValue(wine);
    const existing = winesByValue.get(value);
    if (existing) existing.push(wine);
    else winesByValue.set(value, [wine]);
  }
  if (winesByValue.size < 2) return wines;
  const values = sortValues([...winesByValue.keys()]);
  if (isDescending) values.reverse();
  return values.flatMap((value) => winesByValue.get(value)!);
}
