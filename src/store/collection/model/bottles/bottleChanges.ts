import { pickBy } from 'es-toolkit/object/pickBy';

import { emptyDetails } from '@/api/records/bottle';
import type { EditConsumedBottlesPayload } from '@/api/records/bottlePayloads';
import type { WinePurchase } from '@/api/records/purchase';
import { BottleState } from '@/constants/bottles';
import { getBottleSizeFromiSize } from '@/constants/bottleSizes';
import { getConsumptionTypeForKey } from '@/constants/consumptionTypes';

import { getBinOrNone } from '../cellarBottles/cellarBottleChanges';
import type { Bottle, BottleChange } from './bottle';

export const omitNil = <Changes extends object>(changes: Changes) =>
  pickBy(changes, (value) => value !== undefined && value !== null) as Partial<Changes>;

/** Ignores a currency without an amount: forms send one even then. */
export const getCost = ({ bottleCost, bottleCostCurrency }: Partial<EditConsumedBottlesPayload>): Partial<Bottle> =>
  typeof bottleCost === 'number'
    ? { BottleCost: bottleCost, BottleCostCurrency: bottleCostCurrency, Price: bottleCost }
    : {};

/** `Price` is in the member's currency. Omitted for a cost in another one: the next load brings the converted price. */
export function omitForeignPrice(changes: Partial<Bottle>, { Currency }: Bottle): Partial<Bottle> {
  const { Price, ...others } = changes;
  return Price === undefined || changes.BottleCostCurrency === Currency ? changes : others;
}

export function getRelocation(location: string, bin?: string): Partial<Bottle> {
  const { bin: Bin, binSort: BinSort } = getBinOrNone(bin);
  return { Location: location, Bin, BinSort };
}

/** Changes to a bottle that returns to the cellar. It keeps its `iConsumptionType`. */
export const undrunk: Partial<Bottle> = {
  BottleState: BottleState.IN_MY_CELLAR,
  ConsumptionNote: undefined,
  ConsumptionDate: undefined,
  ConsumptionType: undefined,
  ShortType: undefined,
  ConsumptionRevenue: undefined,
  ConsumptionRevenueCurrency: undefined,
  ConvertedConsumptionRevenue: undefined,
  ConvertedConsumptionRevenueCurrency: undefined,
};

/** Fields that the request omits stay unchanged. */
export function getConsumedEdit(payload: EditConsumedBottlesPayload): Partial<Bottle> {
  const { iSize, Size, SortSize } = payload.iSize ? getBottleSizeFromiSize(payload.iSize) : ({} as Partial<Bottle>);
  return omitNil({
    iSize,
    Size,
    SortSize,
    BottleState: BottleState.CONSUMED,
    iConsumptionType: payload.consumptionType,
    ...getConsumptionTypeForKey(payload.consumptionType),
    ConsumptionDate: payload.consumptionDate,
    ConsumptionNote: payload.consumptionNote,
    PurchaseDate: payload.purchaseDate,
    DeliveryDate: payload.deliveryDate,
    PurchaseNote: payload.purchaseNote,
    StoreName: payload.storeName,
    ...getCost(payload),
    ...(typeof payload.consumptionRevenue === 'number' && {
      ConsumptionRevenue: payload.consumptionRevenue,
      ConsumptionRevenueCurrency: payload.consumptionRevenueCurrency,
    }),
  });
}

/** A bottle's own row overrides the purchase, whose delivery date is the latest of all its bottles. */
export const getPurchaseChanges = (purchases: readonly WinePurchase[]): BottleChange[] =>
  purchases.flatMap(({ Bottles, ...purchase }) => {
    const Price = purchase.ConvertedBottleCost ?? purchase.BottleCost;
    return Bottles.map((row) => ({
      id: row.iInventory,
      changes: { ...emptyDetails, ...purchase, Price, ...row } as Partial<Bottle>,
    }));
  });
