import {
  day,
  id,
  integer,
  note,
  required,
  number,
  withDefault,
  record,
  rows,
  text,
  type Infer,
} from '@/utils/parsing/schema';

import { bottleResponse } from './bottle';
import { moreWineParts, vintage, wineParts } from './identity';

/** Fields that all bottles of a purchase share. */
export const purchaseDetails = record({
  iPurchase: required(integer),
  iWine: id,
  PurchaseDate: day,
  /** The latest among its bottles. */
  DeliveryDate: day,
  StoreName: text,
  Size: text,
  BottleCost: number,
  BottleCostCurrency: text,
  /** The cost in `Currency`. */
  ConvertedBottleCost: number,
  Currency: text,
  ExchangeRate: number,
  PurchaseNote: note,
  PurchaseQuantity: number,
  /** Bottles not consumed, pending ones included. */
  Remaining: number,
  Pending: number,
});

const readBottles = rows(bottleResponse);

/** Invalid without a list of bottles. */
function winePurchase(value: unknown) {
  const purchase = purchaseDetails(value);
  const Bottles = readBottles((value as { Bottles?: unknown } | null)?.Bottles);
  return purchase && Bottles && { ...purchase, Bottles, PurchaseQuantity: purchase.PurchaseQuantity ?? Bottles.length };
}
export type WinePurchase = Infer<typeof winePurchase>;

/** Response of GET `/bottles/wine/{iWine}/purchase`. */
export const winePurchases = record({
  wine: record({
    iWine: id,
    Wine: text,
    Vintage: vintage,
    Producer: moreWineParts.Producer,
    Locale: moreWineParts.Locale,
    Type: moreWineParts.Type,
    Varietal: wineParts.Varietal,
    Country: wineParts.Country,
    Region: wineParts.Region,
  }),
  purchases: required(rows(winePurchase)),
});
export type WinePurchasesResponse = Infer<typeof winePurchases>;

/** Response of PUT `/bottles/wine/{iWine}/purchase/{iPurchase}`: all purchases of the wine. */
export const editedPurchases = withDefault(record({ data: withDefault(rows(winePurchase), []) }), { data: [] });
