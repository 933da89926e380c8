import { BottleState } from '@/constants/bottles';

import type { Bottle } from '../bottles/bottle';
import { getBottle, type ListedBottle } from '../cellarBottles/listedBottles';
import type { CollectionScope } from '../scopes';
import type { CollectionWine, WineLocation } from './collectionWine';
import { getUniqueBottleGroupingKey, type KeyField } from './groupingKeys';
import { getProReviews } from './proReviews';

/** What the cards of one list have in common. */
type Look = {
  scope: CollectionScope;
  /** In these fields the bottles of a card agree. */
  keys: readonly KeyField[];
  /** The bottles of a card lie in one place. Every card is asked for it when a list is sorted by place. */
  hasPlace: boolean;
};

/**
 * What a card holds itself. Sorting and counting read the first three of every card. A list has thousands of them, and with
 * more than eight fields each would take half as much memory again on phones.
 */
type Card = Pick<CollectionWine, 'iWine' | 'sortWine' | 'vintage'> & {
  first: ListedBottle;
  /** The bottles that it stands for. */
  listed: readonly ListedBottle[];
  look: Look;
  /** Whether its bottles have the same keywords and product codes: then one look decides for the whole card. */
  hasSameWineData: boolean;
  drinkability?: number;
  /** Comes with the first reading of `bottles`. */
  knownBottles?: Bottle[];
};

/** A card with its bottles, and what it takes to make it anew for fewer of them. */
export type WineGroup = CollectionWine & Card;

const isHeld = ({ bottleState }: ListedBottle) => bottleState !== BottleState.CONSUMED;

const findLocation = (locations: readonly WineLocation[], { location, bin }: ListedBottle) =>
  locations.find((entry) => entry.location === location && entry.bin === bin);

function getLocations({ listed, look }: Card): WineLocation[] {
  const locations: WineLocation[] = [];
  let latest: WineLocation | undefined;
  for (const bottle of listed) {
    if (look.scope === 'drinkability' && !isHeld(bottle)) continue;
    const { location, bin, binSort } = bottle;
    // Most bottles of a card lie together.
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
  itemId: ({ first, look }) => getUniqueBottleGroupingKey({ bottle: first, keys: look.keys }),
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
  heldQuantity: ({ listed }) => listed.filter(isHeld).length,
  locations: getLocations,
  place: ({ first, look }) => (look.hasPlace ? first : undefined),
  value: ({ first }) => first.value,
  price: ({ first }) => first.nativePrice,
  currency: ({ first }) => first.currency,
  bottles: (card) => (card.knownBottles ??= card.listed.map(getBottle)),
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

function repeatWine(listed: readonly ListedBottle[]): boolean {
  const { searchText, upcInfo } = listed[0]!;
  for (const bottle of listed) if (bottle.searchText !== searchText || bottle.upcInfo !== upcInfo) return false;
  return true;
}

/**
 * A list has thousands of cards and draws few of them: most fields are read from the bottles when somebody asks. So a copy
 * made by `{ ...wine }` lacks them.
 */
export function createWine(listed: readonly ListedBottle[], look: Look, drinkability: number | undefined): WineGroup {
  const first = listed[0]!;
  const card = {
    __proto__: prototype,
    iWine: first.iWine,
    sortWine: first.sortWine,
    vintage: first.vintage,
    first,
    listed,
    look,
    hasSameWineData: listed.length === 1 || repeatWine(listed),
    drinkability,
  };
  return card as unknown as WineGroup;
}
