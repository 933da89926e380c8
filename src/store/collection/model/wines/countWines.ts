import type { CollectionScope } from '../scopes';
import type { CollectionWine } from './collectionWine';

type Wines = readonly CollectionWine[];

/** How many wines there are among bottles or cards. */
export function countWines(list: readonly { iWine: number }[]) {
  const ids = new Set<number>();
  for (const { iWine } of list) ids.add(iWine);
  return ids.size;
}

const sum = <Item>(list: readonly Item[], read: (item: Item) => number | undefined) =>
  list.reduce((total, item) => total + (Number(read(item)) || 0), 0);

/** In the scope "drinkability" consumed bottles are listed but don't count. */
export const countBottles = (wines: Wines, scope: CollectionScope) =>
  sum(wines, (wine) => (scope === 'drinkability' ? wine.heldQuantity : wine.quantity));

export const sumScopeValue = (wines: Wines, scope: CollectionScope) =>
  sum(wines, (wine) => (scope === 'drinkability' ? wine.totalValueCellarAndPending : wine.totalValue));
export const sumScopePrice = (wines: Wines, scope: CollectionScope) =>
  sum(wines, (wine) => (scope === 'drinkability' ? wine.totalPriceCellarAndPending : wine.totalPrice));
