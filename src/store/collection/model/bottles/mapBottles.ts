import { emptyDetails, type BottleOfWine, type BottleResponse } from '@/api/records/bottle';
import type { WinePurchasesResponse } from '@/api/records/purchase';
import { BottleState } from '@/constants/bottles';
import { getBottleSizeFromiSize, getBottleSizeFromSize } from '@/constants/bottleSizes';
import { getConsumptionTypeForKey } from '@/constants/consumptionTypes';
import { NO_LABEL_MATCH } from '@/constants/search';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { Bottle } from './bottle';

/** Without a known type all three keys are undefined, not missing, so that they override those of a row. */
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

/** Makes the compiler report fields that are missing below. The collection has no revenues. */
type Details = Record<Exclude<keyof typeof emptyDetails, `ConsumptionRevenue${string}`>, unknown>;

export function mapCellarBottleToBottle(bottle: CellarBottle): Bottle & Details {
  return {
    iBottle: bottle.iBottle,
    iInventory: bottle.iBottle,
    iWine: bottle.iWine,
    iPurchase: bottle.iPurchase,
    Size: bottle.size,
    ...getSizeNumbers(bottle.size),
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
    ...getKind(bottle.iConsumptionType),
  };
}

// Bottles are merged into those in the store. Each starts with `emptyDetails`, because the service omits empty fields.

/** From a row of the wine's own bottle list, which holds no consumed bottles. */
export const mapDrinkableBottleToBottle = (row: BottleResponse, iWine: number) =>
  ({
    ...emptyDetails,
    BottleState: row.Pending ? BottleState.PENDING : BottleState.IN_MY_CELLAR,
    ...(row.Price !== undefined && { Currency: row.BottleCostCurrency }),
    iWine,
    ...row,
    ...getSizeNumbers(row.Size),
  }) as Bottle;

export const mapFetchBottleResponseToBottle = (response: BottleResponse) =>
  ({
    ...emptyDetails,
    ...response,
    SortSize: getBottleSizeFromiSize(response.iSize).SortSize,
    // Only this response has the type's number in `ConsumptionType`, where others have its text.
    ...getKind(Number(response.ConsumptionType)),
  }) as Bottle;

export const mapMyWineBottleToBottle = ({ NativePrice, NativePriceCurrency, ...row }: BottleOfWine) =>
  ({
    ...emptyDetails,
    // The other responses may contain only the cost as entered: then the price and value in the store stay.
    Price: undefined,
    Value: undefined,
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
