import { BottleState } from '@/constants/bottles';
import { FLOAT_LAST_ASC, NO_BIN_LABEL } from '@/constants/locations';

import type { ListedBottle } from '../cellarBottles/listedBottles';
import type { CollectionScope } from '../scopes';
import type { CollectionWine, WineLocation } from './collectionWine';
import { getProReviews } from './proReviews';

function addLocation(locations: WineLocation[], { location, bin, binSort }: ListedBottle) {
  for (const entry of locations) {
    if (entry.location === location && entry.bin === bin) {
      entry.quantity += 1;
      return;
    }
  }
  locations.push({ location, bin, binSort: binSort === NO_BIN_LABEL ? FLOAT_LAST_ASC : binSort, quantity: 1 });
}

/** What a card has of all its bottles. */
export type BottleSums = Pick<
  CollectionWine,
  | 'bottles'
  | 'locations'
  | 'sortSize'
  | 'totalPrice'
  | 'totalPriceCellarAndPending'
  | 'totalValue'
  | 'totalValueCellarAndPending'
>;

export function sumUpBottles(listed: readonly ListedBottle[], scope: CollectionScope): BottleSums {
  const first = listed[0] as ListedBottle;
  const sums: BottleSums = {
    bottles: [],
    locations: [],
    sortSize: first.sortSize,
    totalPrice: 0,
    totalPriceCellarAndPending: 0,
    totalValue: 0,
    totalValueCellarAndPending: 0,
  };
  for (const bottle of listed) {
    const isConsumed = bottle.bottleState === BottleState.CONSUMED;
    const value = bottle.value || 0;
    const price = bottle.price || 0;
    sums.totalValue += value;
    sums.totalPrice += price;
    if (!isConsumed) {
      sums.totalValueCellarAndPending += value;
      sums.totalPriceCellarAndPending += price;
    }
    if (!isConsumed || scope !== 'drinkability') addLocation(sums.locations, bottle);
    if (bottle.sortSize < (sums.sortSize ?? Infinity)) sums.sortSize = bottle.sortSize;
    sums.bottles.push(bottle.bottle);
  }
  return sums;
}

export const createWine = (
  itemId: string,
  first: ListedBottle,
  sums: BottleSums,
  drinkability?: number,
): CollectionWine => ({
  itemId,
  iWine: first.iWine,
  name: first.wine,
  sortWine: first.sortWine,
  vintage: first.vintage,
  producer: first.producer,
  type: first.type,
  color: first.color,
  category: first.category,
  country: first.country,
  region: first.region,
  subRegion: first.subRegion,
  appellation: first.appellation,
  varietal: first.varietal,
  variety: first.masterVarietal,
  labelImage: first.imageFileName,
  bottleState: first.bottleState,
  size: first.size,
  sortSize: sums.sortSize,
  storeName: first.storeName,
  purchaseDate: first.purchaseDate,
  deliveryDate: first.deliveryDate,
  consumedDate: first.consumptionDate,
  beginConsume: first.beginConsume,
  endConsume: first.endConsume,
  communityScore: first.cScore,
  myScore: first.pScore,
  cNotes: first.cNotes,
  // They take long to gather, and only cards that are drawn show them.
  get proScores() {
    return getProReviews(first.reviewed).proScores;
  },
  get proDrinkDates() {
    return getProReviews(first.reviewed).proDrinkDates;
  },
  drinkability,
  quantity: sums.bottles.length,
  locations: sums.locations,
  totalValue: sums.totalValue,
  totalPrice: sums.totalPrice,
  totalValueCellarAndPending: sums.totalValueCellarAndPending,
  totalPriceCellarAndPending: sums.totalPriceCellarAndPending,
  value: first.value,
  price: first.nativePrice,
  currency: first.currency,
  bottles: sums.bottles,
});
