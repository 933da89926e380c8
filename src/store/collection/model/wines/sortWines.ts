import { compareTexts } from '@/utils/textOrder';

import type { CollectionWine } from './collectionWine';

/** Negative when the first wine comes first. */
export type CompareWines = (a: CollectionWine, b: CollectionWine) => number;

/** By name; of one name the newest vintage first and wines without a vintage last. */
export const sortWineByVintageAndNameAsc: CompareWines = (a, b) =>
  compareTexts(a.sortWine ?? '', b.sortWine ?? '') || b.vintage - a.vintage;

const byNumber =
  (read: (wine: CollectionWine) => number): CompareWines =>
  (a, b) =>
    read(a) - read(b);

// Dates are written year first: as texts they come in the order of time, a missing one before all.
const byDate =
  (field: 'purchaseDate' | 'deliveryDate' | 'consumedDate'): CompareWines =>
  (a, b) => {
    const first = a[field] || '';
    const second = b[field] || '';
    if (first === second) return 0;
    return first < second ? -1 : 1;
  };

/** The lower end of "88-91", 0 without a score. */
const getLowestScore = ({ myScore }: CollectionWine) => (myScore ? parseInt(myScore, 10) || 0 : 0);

export const sortWineByCommunityScore = byNumber((wine) => wine.communityScore || 0);
export const sortWineByPersonalScore = byNumber(getLowestScore);
export const sortWineByPrice = byNumber((wine) => wine.price || 0);
export const sortWineByValue = byNumber((wine) => wine.value || 0);
export const sortWineByDrinkability = byNumber((wine) => wine.drinkability ?? -Number.MAX_VALUE);
export const sortWineByPurchasedDate = byDate('purchaseDate');
export const sortWineByDeliveryDate = byDate('deliveryDate');
export const sortWineByConsumedDate = byDate('consumedDate');

// For a second pass: wines of equal value come by name, all others stay where they are.

export const sortWinesByVintageAndNameIfEqual = (field: keyof CollectionWine, a: CollectionWine, b: CollectionWine) =>
  a[field] === b[field] ? sortWineByVintageAndNameAsc(a, b) : 0;

export const sortWineByVintageAndNameOnEqualPersonalScore: CompareWines = (a, b) =>
  getLowestScore(a) === getLowestScore(b) ? sortWineByVintageAndNameAsc(a, b) : 0;

export const sortWinesByVintageAndNameOnEqualCommunityScore: CompareWines = (a, b) =>
  Number(a.communityScore) === Number(b.communityScore) ? sortWineByVintageAndNameAsc(a, b) : 0;

/** Sorts in place. Most lists come in order already, which the phones' engine would sort no faster than any other. */
export function sortUnlessOrdered<Item>(items: Item[], compare: (a: Item, b: Item) => number): Item[] {
  const isOrdered = items.every((item, index) => index === 0 || compare(items[index - 1] as Item, item) <= 0);
  return isOrdered ? items : items.sort(compare);
}
