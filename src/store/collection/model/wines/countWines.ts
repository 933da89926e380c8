import { sumBy } from 'es-toolkit/math/sumBy';

import { BottleState } from '@/constants/bottles';

import type { CollectionScope } from '../scopes';
import type { CollectionWine } from './collectionWine';

type Wines = readonly CollectionWine[];

export const countWines = (wines: readonly { iWine: number }[]) => new Set(wines.map(({ iWine }) => iWine)).size;

/** In the scope "drinkability" consumed bottles are listed but don't count. */
const listCounted = (wines: Wines, scope: CollectionScope) => {
  const bottles = wines.flatMap((wine) => wine.bottles);
  return scope === 'drinkability' ? bottles.filter((bottle) => bottle.bottleState !== BottleState.CONSUMED) : bottles;
};

export const countBottles = (wines: Wines, scope: CollectionScope) => listCounted(wines, scope).length;
export const sumScopeValue = (wines: Wines, scope: CollectionScope) =>
  sumBy(listCounted(wines, scope), ({ value }) => value || 0);
export const sumScopePrice = (wines: Wines, scope: CollectionScope) =>
  sumBy(listCounted(wines, scope), ({ price }) => price || 0);
