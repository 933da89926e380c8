import type { EditConsumedBottlesPayload } from '@/api/records/bottlePayloads';
import type { WinePurchase } from '@/api/records/purchase';
import { BottleState } from '@/constants/bottles';
import { getBottleSizeFromiSize } from '@/constants/bottleSizes';
import { getConsumptionTypeForKey } from '@/constants/consumptionTypes';

import { getBinOrNone } from '../cellarBottles/cellarBottleChanges';
import type { Bottle, BottleChange } from './bottle';

const withoutGaps = <Changes extends object>(changes: Changes) =>
  Object.fromEntries(Object.entries(changes).filter(([, value]) => value !== undefined)) as Partial<Changes>;

export function getRelocation(location: string, bin?: string): Partial<Bottle> {
  const { bin: Bin, binSort: BinSort } = getBinOrNone(bin);
  return { Location: location, Bin, BinSort };
}

/** Back in the cellar. The kind's number stays. */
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

/** What the request leaves out stays as it is. */
export function getConsumedEdit(payload: EditConsumedBottlesPayload): Partial<Bottle> {
  const { iSize, Size, SortSize } = payload.iSize ? getBottleSizeFromiSize(payload.iSize) : ({} as Partial<Bottle>);
  return withoutGaps({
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
    BottleCost: payload.bottleCost ?? undefined,
    BottleCostCurrency: payload.bottleCostCurrency,
  });
}

/** A purchase's fields are repeated on each of its bottles. */
export const getPurchaseChanges = (purchases: readonly WinePurchase[], bottles: readonly Bottle[]): BottleChange[] =>
  purchases.flatMap(({ Bottles, ...purchase }) => {
    const ids = new Set(Bottles.map(({ iInventory }) => iInventory));
    const changes = {
      ...purchase,
      ...(purchase.BottleCost !== undefined && { Price: purchase.BottleCost }),
    } as Partial<Bottle>;
    return bottles
      .filter(({ iInventory }) => iInventory !== undefined && ids.has(iInventory))
      .map(({ iBottle }) => ({ id: iBottle, changes }));
  });
