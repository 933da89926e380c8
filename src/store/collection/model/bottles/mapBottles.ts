import type { BottleResponse, WineBottleResponse } from '@/api/records/bottle';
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

export function mapCellarBottleToBottle(bottle: CellarBottle): Bottle {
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

/** From a row of the wine's own bottle list, which holds no consumed bottles. */
export const mapDrinkableBottleToBottle = (row: BottleResponse, iWine: number): Bottle => ({
  BottleState: row.Pending ? BottleState.PENDING : BottleState.IN_MY_CELLAR,
  Currency: row.BottleCostCurrency,
  ...(row as Partial<Bottle>),
  iBottle: row.iBottle ?? row.iInventory,
  iWine: row.iWine ?? iWine,
  ...getSizeNumbers(row.Size),
});

export const mapFetchBottleResponseToBottle = (answer: BottleResponse): Bottle => ({
  ...answer,
  SortSize: getBottleSizeFromiSize(answer.iSize).SortSize,
  // This answer alone has the kind's number in the field of its text.
  ...getKind(Number(answer.ConsumptionType)),
});

export const mapMyWineBottleToBottle = (row: WineBottleResponse): Bottle => ({
  BottleCost: row.NativePrice,
  BottleCostCurrency: row.NativePriceCurrency,
  ...row,
  Location: row.Location || NO_LABEL_MATCH,
  ...getSizeNumbers(row.Size),
  ...getKind(row.iConsumptionType),
});

export const mapWinePurchaseToBottles = ({ wine, purchases }: WinePurchasesResponse): Bottle[] =>
  purchases.flatMap((purchase) =>
    purchase.Bottles.map((entry) => ({
      BottleCost: purchase.BottleCost,
      BottleCostCurrency: purchase.BottleCostCurrency,
      ConvertedBottleCost: purchase.ConvertedBottleCost,
      Currency: purchase.Currency,
      DeliveryDate: purchase.DeliveryDate,
      ExchangeRate: purchase.ExchangeRate,
      PurchaseDate: purchase.PurchaseDate,
      PurchaseNote: purchase.PurchaseNote,
      Size: purchase.Size,
      StoreName: purchase.StoreName,
      iPurchase: purchase.iPurchase,
      ...getSizeNumbers(purchase.Size),
      iWine: wine.iWine,
      Wine: wine.Wine,
      Vintage: wine.Vintage,
      Producer: wine.Producer,
      Locale: wine.Locale,
      Type: wine.Type,
      Varietal: wine.Varietal,
      Country: wine.Country,
      Region: wine.Region,
      iBottle: entry.iInventory,
      ...(entry as Partial<Bottle> & Pick<Bottle, 'BottleState'>),
    })),
  );
