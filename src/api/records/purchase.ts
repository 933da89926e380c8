import type { BottleResponse } from './bottle';
import type { WineIdentity } from './identity';

export type WinePurchase = {
  iPurchase: number;
  iWine: number;
  PurchaseDate?: string;
  /** The latest of its bottles. */
  DeliveryDate?: string;
  StoreName?: string;
  Size: string;
  BottleCost?: number;
  BottleCostCurrency?: string;
  /** The cost in `Currency`. */
  ConvertedBottleCost?: number;
  Currency: string;
  ExchangeRate: number;
  PurchaseNote?: string;
  PurchaseQuantity: number;
  /** Bottles not consumed, pending ones included. */
  Remaining: number;
  Pending: number;
  Bottles: BottleResponse[];
};

/** Answer of GET `/bottles/wine/{iWine}/purchase`. */
export type WinePurchasesResponse = {
  wine: Pick<
    WineIdentity,
    'iWine' | 'Wine' | 'Vintage' | 'Producer' | 'Locale' | 'Type' | 'Varietal' | 'Country' | 'Region'
  >;
  purchases: WinePurchase[];
};
