import { weakMapMemoize } from '@reduxjs/toolkit';

import { BottleState } from '@/constants/bottles';

import type { Bottle } from './bottle';

/** One line of a wine card: bottles of a wine that are shown together, with the fields of the first. */
export type BottleGroup = Bottle & {
  wineId: number;
  quantity: number;
  bottleIds: number[];
  /** Running average of several bottles. Those without a price don't change it, but count in its weight. */
  price?: number;
  currency?: string;
  size?: string;
  sortSize?: number;
  storeName?: string;
  purchaseDate?: string;
  deliveryDate?: string;
  value?: number;
  consumedDate?: string;
  purchaseNote?: string;
  locations: { location?: string; bin?: string }[];
  cellarCount: number;
  pendingCount: number;
  consumedCount: number;
  consumptionType?: string;
  consumptionNote?: string;
};

type StateCount = 'cellarCount' | 'pendingCount' | 'consumedCount';

const getCountField = ({ BottleState: state }: Bottle): StateCount => {
  if (state === BottleState.CONSUMED) return 'consumedCount';
  return state === BottleState.PENDING ? 'pendingCount' : 'cellarCount';
};

export function mapBottleData(bottle: Bottle): BottleGroup {
  return {
    ...bottle,
    wineId: bottle.iWine,
    quantity: 1,
    bottleIds: [bottle.iBottle],
    price: bottle.Price,
    currency: bottle.BottleCostCurrency,
    size: bottle.Size,
    sortSize: bottle.SortSize,
    storeName: bottle.StoreName,
    purchaseDate: bottle.PurchaseDate,
    deliveryDate: bottle.DeliveryDate,
    value: bottle.Value,
    consumedDate: bottle.ConsumptionDate,
    purchaseNote: bottle.PurchaseNote,
    locations: [{ location: bottle.Location, bin: bottle.Bin }],
    cellarCount: 0,
    pendingCount: 0,
    consumedCount: 0,
    [getCountField(bottle)]: 1,
    ...(bottle.BottleState === BottleState.CONSUMED && {
      consumptionType: bottle.ShortType,
      consumptionNote: bottle.ConsumptionNote,
    }),
  };
}

type Share = { valueA: number; quantityA: number; valueB: number; quantityB: number };

function getWeightedAverageExcludingZero({ valueA, quantityA, valueB, quantityB }: Share): number {
  if (!valueA || !valueB) return valueA || valueB;
  return (valueA * quantityA + valueB * quantityB) / (quantityA + quantityB);
}

/** Lines in the order of their first bottles. `join` adds further data of a bottle to its line. */
function groupLines(
  bottles: readonly Bottle[],
  getKey: (bottle: Bottle) => string,
  join?: (line: BottleGroup, bottle: Bottle) => void,
): BottleGroup[] {
  const lines = new Map<string, BottleGroup>();
  for (const bottle of bottles) {
    const key = getKey(bottle);
    const line = lines.get(key);
    if (!line) {
      lines.set(key, mapBottleData(bottle));
      continue;
    }
    line.price = getWeightedAverageExcludingZero({
      valueA: bottle.Price ?? 0,
      quantityA: 1,
      valueB: line.price ?? 0,
      quantityB: line.quantity,
    });
    line.quantity += 1;
    line.bottleIds.push(bottle.iBottle);
    join?.(line, bottle);
  }
  return [...lines.values()];
}

export const groupInCellar = (bottles: readonly Bottle[]) =>
  groupLines(
    bottles,
    ({ Size = '' }) => Size,
    (line, { Location: location, Bin: bin }) => line.locations.push({ location, bin }),
  );

const groupPending = (bottles: readonly Bottle[]) =>
  groupLines(bottles, ({ Size = '', PurchaseDate = '' }) => `${Size}-${PurchaseDate}`);

const groupPurchased = (bottles: readonly Bottle[]) =>
  groupLines(
    bottles,
    ({ Size = '', iPurchase = '' }) => `${Size}-${iPurchase}`,
    (line, bottle) => {
      line[getCountField(bottle)] += 1;
    },
  );

/** Lines of one wine's bottles for each scope, and `cellarStock` without the pending ones. */
export const getBottlesDataForWine = weakMapMemoize((bottles: readonly Bottle[]) => {
  const inState = (state: BottleState) => bottles.filter((bottle) => bottle.BottleState === state);
  const cellarStock = groupInCellar(inState(BottleState.IN_MY_CELLAR));
  const pending = groupPending(inState(BottleState.PENDING));
  const purchased = groupPurchased(bottles);
  return {
    cellarStock,
    pending,
    consumed: inState(BottleState.CONSUMED).map(mapBottleData),
    purchased,
    drinkability: purchased,
    cellar: [...pending, ...cellarStock],
  };
});
