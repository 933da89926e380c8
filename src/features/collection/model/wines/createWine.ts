import { BottleState } from '@/constants/bottles';
import { FLOAT_LAST_ASC, NO_BIN_LABEL } from '@/constants/locations';

import { mapCellarBottleToBottle } from '../bottles/mapBottles';
import type { CellarBottle } from '../cellarBottle';
import { rememberPerList } from '../rememberPerList';
import type { CollectionScope } from '../scopes';
import type { CollectionWine, WineLocation } from './collectionWine';
import { getProDrinkDates, getProScores } from './proReviews';

// A bottle moves between cards with every sort order; what only it decides is worked out once.
const toBottle = rememberPerList(mapCellarBottleToBottle);
const toProScores = rememberPerList(getProScores);
const toProDrinkDates = rememberPerList(getProDrinkDates);

function getLocations(bottles: readonly CellarBottle[], scope: CollectionScope): WineLocation[] {
  const locations: WineLocation[] = [];
  for (const { location, bin, binSort, bottleState } of bottles) {
    if (scope === 'drinkability' && bottleState === BottleState.CONSUMED) continue;
    const known = locations.find((entry) => entry.location === location && entry.bin === bin);
    if (known) known.quantity += 1;
    else locations.push({ location, bin, binSort: binSort === NO_BIN_LABEL ? FLOAT_LAST_ASC : binSort, quantity: 1 });
  }
  return locations;
}

function getTotals(bottles: readonly CellarBottle[]) {
  const totals = { value: 0, price: 0, heldValue: 0, heldPrice: 0, sortSize: Infinity };
  for (const { value, price, bottleState, sortSize } of bottles) {
    totals.value += value || 0;
    totals.price += price || 0;
    if (bottleState !== BottleState.CONSUMED) {
      totals.heldValue += value || 0;
      totals.heldPrice += price || 0;
    }
    totals.sortSize = Math.min(totals.sortSize, sortSize ?? Infinity);
  }
  return totals;
}

export function createWine(
  itemId: string,
  bottles: readonly [CellarBottle, ...CellarBottle[]],
  scope: CollectionScope,
  drinkability?: number,
): CollectionWine {
  const [first] = bottles;
  const totals = getTotals(bottles);
  return {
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
    sortSize: Number.isFinite(totals.sortSize) ? totals.sortSize : undefined,
    storeName: first.storeName,
    purchaseDate: first.purchaseDate,
    deliveryDate: first.deliveryDate,
    consumedDate: first.consumptionDate,
    beginConsume: first.beginConsume,
    endConsume: first.endConsume,
    communityScore: first.cScore,
    myScore: first.pScore,
    cNotes: first.cNotes,
    proScores: toProScores(first),
    proDrinkDates: toProDrinkDates(first),
    drinkability,
    quantity: bottles.length,
    locations: getLocations(bottles, scope),
    totalValue: totals.value,
    totalPrice: totals.price,
    totalValueCellarAndPending: totals.heldValue,
    totalPriceCellarAndPending: totals.heldPrice,
    value: first.value,
    price: first.nativePrice,
    currency: first.currency,
    bottles: bottles.map((bottle) => toBottle(bottle)),
  };
}
