import { emptyDetails, type BottleOfWine, type BottleResponse } from '@/api/records/bottle';
import type { WinePurchasesResponse } from '@/api/records/purchase';
import { BottleState } from '@/constants/bottles';
import { getBottleSizeFromiSize, getBottleSizeFromSize } from '@/constants/bottleSizes';
import { getConsumptionTypeForKey } from '@/constants/consumptionTypes';
import { NO_LABEL_MATCH } from '@/constants/search';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { Bottle } from './bottle';

/** Without a kind all three are there without a value, so that they also clear what a row brought along. */
const getKind = (key?: number) => {
  const kind = getConsumptionTypeForKey(key);
  return {
    iConsumptionType: kind?.iConsumptionType,
    ConsumptionType: kind?.ConsumptionType,
    ShortType: kind?.ShortType,
  };
};

const getSizeNumbers = (label?: string) => {
  const { iSize, SortSize } = getBottleSizeFromSize(label);
  return { iSize, SortSize };
};

/** Lets the compiler name a field that is forgotten below. The collection knows no revenues. */
type Details = Record<Exclude<keyof typeof emptyDetails, `ConsumptionRevenue${string}`>, unknown>;

export function mapCellarBottleToBottle(bottle: CellarBottle): Bottle & Details {
  const size = getBottleSizeFromSize(bottle.size);
  const kind = getConsumptionTypeForKey(bottle.iConsumptionType);
  // One literal: this runs for every bottle of the collection, and spreads cost the phones' engine a lot.
  return {
    iBottle: bottle.iBottle,
    iInventory: bottle.iBottle,
    iWine: bottle.iWine,
    iPurchase: bottle.iPurchase,
    iSize: size.iSize,
    Size: bottle.size,
    SortSize: size.SortSize,
    BottleState: bottle.bottleState,
    Location: bottle.location,
    Bin: bottle.bin,
    StoreName: bottle.storeName,
    BottleCost: bottle.nativePrice,
    BottleCostCurrency: bottle.nativePriceCurrency,
    Price: bottle.price,
    Currency: bottle.currency || bottle.nativePriceCurrency,
    Value: bottle.value,
    Barcode: bottle.barcode || `0${bottle.iBottle}`,
    BottleNote: bottle.bottleNote,
    PurchaseNote: bottle.purchaseNote,
    PurchaseDate: bottle.purchaseDate,
    DeliveryDate: bottle.deliveryDate,
    ConsumptionDate: bottle.consumptionDate,
    ConsumptionNote: bottle.consumptionNote,
    iConsumptionType: kind?.iConsumptionType,
    ConsumptionType: kind?.ConsumptionType,
    ShortType: kind?.ShortType,
  };
}

// Bottles are merged into those held: each begins with what the service leaves out because it is empty.

/** From a row of the wine's own bottle list, which holds no consumed bottles. */
export const mapDrinkableBottleToBottle = (row: BottleResponse, iWine: number) =>
  ({
    ...emptyDetails,
    BottleState: row.Pending ? BottleState.PENDING : BottleState.IN_MY_CELLAR,
    Currency: row.BottleCostCurrency,
    iWine,
    ...row,
    ...getSizeNumbers(row.Size),
  }) as Bottle;

export const mapFetchBottleResponseToBottle = (answer: BottleResponse) =>
  ({
    ...emptyDetails,
    ...answer,
    SortSize: getBottleSizeFromiSize(answer.iSize).SortSize,
    // This answer alone has the kind's number in the field of its text.
    ...getKind(Number(answer.ConsumptionType)),
  }) as Bottle;

export const mapMyWineBottleToBottle = ({ NativePrice, NativePriceCurrency, ...row }: BottleOfWine) =>
  ({
    ...emptyDetails,
    BottleCost: NativePrice,
    BottleCostCurrency: NativePriceCurrency,
    ...row,
    Location: row.Location || NO_LABEL_MATCH,
    ...getSizeNumbers(row.Size),
    ...getKind(row.iConsumptionType),
  }) as Bottle;

export const mapWinePurchaseToBottles = ({ wine, purchases }: WinePurchasesResponse) =>
  purchases.flatMap(({ Bottles, ...purchase }) =>
    Bottles.map(
      (row) => ({ ...emptyDetails, ...purchase, ...getSizeNumbers(purchase.Size), ...wine, ...row }) as Bottle,
    ),
  );
