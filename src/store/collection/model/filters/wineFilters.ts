import type { CollectionWine } from '../wines/collectionWine';
import { createFilterOf, type Filter } from './filter';
import { createRangeTest, createSignedRangeTest, hasBound } from './ranges';
import type { FilterKey } from './scopeFilters';

const createFilter = createFilterOf<CollectionWine>;

const filterQuantity = createFilter(({ quantity: range }) => {
  if (!hasBound(range)) return undefined;
  const test = createRangeTest(range, { min: 0, max: 9999 });
  return ({ quantity }) => test(quantity);
});

const filterDrinkabilityScore = createFilter(({ drinkability: range }) => {
  if (!hasBound(range)) return undefined;
  const test = createSignedRangeTest(range, { min: -100, max: 100 });
  return ({ drinkability }) => Boolean(drinkability && test(drinkability));
});

const wineFilters = {
  quantity: filterQuantity,
  drinkability: filterDrinkabilityScore,
} as const satisfies { [Key in FilterKey]?: Filter<CollectionWine> };

export type WineFilterKey = keyof typeof wineFilters;

export const aggregatedBottlesFilterFunctions: readonly Filter<CollectionWine>[] = Object.values(wineFilters);
