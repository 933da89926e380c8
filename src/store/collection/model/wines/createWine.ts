import { BottleState } from '@/constants/bottles';

import type { Bottle } from '../bottles/bottle';
import { getBottle, type ListedBottle } from '../cellarBottles/listedBottles';
import type { CollectionScope } from '../scopes';
import type { CollectionWine, WineLocation } from './collectionWine';
import { getUniqueBottleGroupingKey, type KeyField } from './groupingKeys';
import { getProReviews } from './proReviews';

/** Shared by all cards of a list. */
type CardOptions = {
  scope: CollectionScope;
  /** The bottles of a card have the same values in these fields. */
  keys: readonly KeyField[];
  /** The bottles of a card are in the same place. Precomputed, because sorting by place reads it for every card. */
  hasPlace: boolean;
};

/**
 * A card's own properties; the others are getters. Sorting and counting read the first three of every card. Don't add
 * more: with over eight fields, each of a list's thousands of cards would take half as much memory again on phones.
 */
type Card = Pick<CollectionWine, 'iWine' | 'sortWine' | 'vintage'> & {
  first: ListedBottle;
  listed: readonly ListedBottle[];
  options: CardOptions;
  drinkability?: number;
  /** Cache of the getter `bottles`. */
  cachedBottles?: Bottle[];
};

export type WineGroup = CollectionWine & Card;

const isUnconsumed = ({ bottleState }: ListedBottle) => bottleState !== BottleState.CONSUMED;

const findLocation = (locations: readonly WineLocation[], { location, bin }: ListedBottle) =>
  locations.find((entry) => entry.location === location && entry.bin === bin);

function getLocations({ listed, options }: Card): WineLocation[] {
  const locations: WineLocation[] = [];
  let latest: WineLocation | undefined;
  for (const bottle of listed) {
    if (options.scope === 'drinkability' && !isUnconsumed(bottle)) continue;
    const { location, bin, binSort } = bottle;
    // Tries the latest place first: most bottles of a card are in the same one.
    if (latest && (latest.location !== location || latest.bin !== bin)) latest = findLocation(locations, bottle);
    if (latest) latest.quantity += 1;
    else locations.push((latest = { location, bin, binSort, quantity: 1 }));
  }
  return locations;
}

function getSmallestSize(listed: readonly ListedBottle[]) {
  let smallest = Infinity;
  for (const { sortSize } of listed) if (sortSize < smallest) smallest = sortSize;
  return smallest;
}

type ReadFields = Omit<CollectionWine, keyof Card>;

const readers: { [Field in keyof ReadFields]-?: (card: Card) => ReadFields[Field] } = {
  itemId: ({ first, options }) => getUniqueBottleGroupingKey({ bottle: first, keys: options.keys }),
  name: ({ first }) => first.wine,
  producer: ({ first }) => first.producer,
  type: ({ first }) => first.type,
  color: ({ first }) => first.color,
  category: ({ first }) => first.category,
  country: ({ first }) => first.country,
  region: ({ first }) => first.region,
  subRegion: ({ first }) => first.subRegion,
  appellation: ({ first }) => first.appellation,
  varietal: ({ first }) => first.varietal,
  variety: ({ first }) => first.masterVarietal,
  labelImage: ({ first }) => first.imageFileName,
  bottleState: ({ first }) => first.bottleState,
  size: ({ first }) => first.size,
  sortSize: ({ listed }) => getSmallestSize(listed),
  storeName: ({ first }) => first.storeName,
  purchaseDate: ({ first }) => first.purchaseDate,
  deliveryDate: ({ first }) => first.deliveryDate,
  consumedDate: ({ first }) => first.consumptionDate,
  beginConsume: ({ first }) => first.beginConsume,
  endConsume: ({ first }) => first.endConsume,
  communityScore: ({ first }) => first.cScore,
  myScore: ({ first }) => first.pScore,
  cNotes: ({ first }) => first.cNotes,
  proScores: ({ first }) => getProReviews(first.reviewed).proScores,
  proDrinkDates: ({ first }) => getProReviews(first.reviewed).proDrinkDates,
  quantity: ({ listed }) => listed.length,
  unconsumedQuantity: ({ listed }) => listed.filter(isUnconsumed).length,
  locations: getLocations,
  place: ({ first, options }) => (options.hasPlace ? first : undefined),
  value: ({ first }) => first.value,
  price: ({ first }) => first.nativePrice,
  currency: ({ first }) => first.currency,
  bottles: (card) => (card.cachedBottles ??= card.listed.map(getBottle)),
};

const prototype = Object.defineProperties(
  {},
  Object.fromEntries(
    Object.entries<(card: Card) => unknown>(readers).map(([field, read]) => [
      field,
      {
        get(this: Card) {
          return read(this);
        },
      },
    ]),
  ),
);

/**
 * Most fields are getters of the prototype, because a list has thousands of cards and renders few of them. A copy made
 * with `{ ...wine }` lacks these fields.
 */
export function createWine(
  listed: readonly ListedBottle[],
  options: CardOptions,
  drinkability: number | undefined,
): WineGroup {
  const first = listed[0]!;
  const card = {
    __proto__: prototype,
    iWine: first.iWine,
    sortWine: first.sortWine,
    vintage: first.vintage,
    first,
    listed,
    options,
    drinkability,
  };
  return card as unknown as WineGroup;
}
