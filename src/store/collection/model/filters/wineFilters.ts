import type { CollectionWine } from '../wines/collectionWine';
import { createFilterOf, type Filter } from './filter';
import { createRangeTest, createSignedRangeTest, hasBound } from './ranges';

const createFilter = createFilterOf<CollectionWine>;

export const filterQuantity = createFilter(({ quantity: range }) => {
  if (!hasBound(range)) return undefined;
  const test = createRangeTest(range, { min: 0, max: 9999 });
  return ({ quantity }) => test(quantity);
});

const filterDrinkabilityScore = createFilter(({ drinkability: range }) => {
  if (!hasBound(range)) return undefined;
  const test = createSignedRangeTest(range, { min: -100, max: 100 });
  return ({ drinkability }) => Boolean(drinkability && test(drinkability));
});

export const aggregatedBottlesFilterFunctions: readonly Filter<CollectionWine>[] = [
  filterQuantity,
  filterDrinkabilityScore,
];
