import { BottleState } from '@/constants/bottles';

import { memoizePerList } from '../memoizePerList';
import type { CollectionScope } from '../scopes';
import type { WineGroup } from './createWine';

type Wines = readonly WineGroup[];

export const countWines = memoizePerList((list: readonly { iWine: number }[]) => {
  const ids = new Set<number>();
  for (const { iWine } of list) ids.add(iWine);
  return ids.size;
});

/** One pass for all sums. In the scope "drinkability" consumed bottles are listed but don't count. */
function addUp(wines: Wines, scope: CollectionScope) {
  const sums = { bottles: 0, value: 0, price: 0 };
  for (const { listed } of wines) {
    for (const { bottleState, value, price } of listed) {
      if (scope === 'drinkability' && bottleState === BottleState.CONSUMED) continue;
      sums.bottles += 1;
      sums.value += value || 0;
      sums.price += price || 0;
    }
  }
  return sums;
}

const sumUp = memoizePerList(addUp);

export const countBottles = (wines: Wines, scope: CollectionScope) => sumUp(wines, scope).bottles;
export const sumScopeValue = (wines: Wines, scope: CollectionScope) => sumUp(wines, scope).value;
export const sumScopePrice = (wines: Wines, scope: CollectionScope) => sumUp(wines, scope).price;
