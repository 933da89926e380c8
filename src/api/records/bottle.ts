import type { BottleState } from '@/constants/bottles';
import type { ProPublicationKey, ProScoreKey } from '@/constants/reviewSources';

import type { WineIdentity } from './identity';

/** Row of POST `/my/wines`: one bottle with the wine it belongs to. */
export type WineBottleResponse = WineIdentity & {
  iBottle: number;
  BottleState: BottleState;
  iPurchase: number;
  Category?: string;
  SortWine?: string;
  /** The words by which the text search of the collection finds the wine. */
  Keywords?: string;
  /** "none" without a picture. */
  ImageFileName?: string;
  ImageWidth?: number;
  ImageHeight?: number;
  Barcode?: string;
  WineBarcode?: string;
  /** Currency of `Price` and `Value`. */
  Currency?: string;
  ExchangeRate?: number;
  Value?: number;
  Price?: number;
  /** The cost as entered. */
  NativePrice?: number;
  NativePriceCurrency?: string;
  MenuPrice?: number;
  Size: string;
  /** Rises with the volume: 12 for 750ml. */
  SortSize: number;
  StoreName?: string;
  PurchaseDate?: string;
  DeliveryDate?: string;
  Location?: string;
  Bin?: string;
  BinSort?: string;
  BeginConsume?: number;
  /** 9999 is an open end. */
  EndConsume?: number;
  WindowSource?: string;
  iConsumptionType?: number;
  ConsumptionType?: string;
  ShortType?: string;
  ConsumptionDate?: string;
  ConsumptionNote?: string;
  ConsumptionRevenue?: number;
  ConsumptionRevenueCurrency?: string;
  cLabels?: number;
  BarcodePrinted?: boolean;
  LikeVotes?: number;
  LikePercent?: number;
  LikeIt?: boolean;
  PNotes?: number;
  /** The member's own score: "92", or lowest to highest "88-92". */
  PScore?: string;
  CNotes?: number;
  CScore?: number;
  PurchaseNote?: string;
  BottleNote?: string;
  /** The JSON text of the wine's `UPCRecord` list. */
  UPCInfo?: string;
} & { [Key in ProScoreKey]?: string | number } & {
  [Key in `${ProPublicationKey}${'Begin' | 'End'}`]?: number;
};

/** Answer of POST `/my/wines`. The first three counts are of all the member's bottles, `Wines` is of the answer. */
export type CellarListResponse = {
  Summary: { Purchased: number; Consumed: number; Pending: number; Wines: number };
  Results: WineBottleResponse[];
};

/** Bottle of the answers on a single bottle, on the bottles of a wine and on purchases. */
export type BottleResponse = {
  iBottle: number;
  /** The same number as `iBottle`. */
  iInventory: number;
  iWine: number;
  iPurchase: number;
  BottleState: BottleState;
  Size: string;
  iSize: number;
  Location?: string;
  Bin?: string;
  /** "(n/a)" without a bin. */
  BinSort: string;
  StoreName?: string;
  BottleNote?: string;
  PurchaseNote?: string;
  PurchaseDate?: string;
  DeliveryDate?: string;
  Barcode: string;
  Price?: number;
  Value?: number;
  Currency: string;
  BottleCost?: number;
  BottleCostCurrency?: string;
  Pending?: boolean;
  ConsumptionDate?: string;
  ConsumptionNote?: string;
  ConsumptionRevenue?: number;
  ConsumptionRevenueCurrency?: string;
  iConsumptionType?: number;
  /** The kind's long text; GET `/bottles/{iBottle}` sends its number here, 0 when not consumed. */
  ConsumptionType?: string | number;
  ShortType?: string;
};

/** Row of GET `/wines/report/drinkability`. A wine without a drinking window has no figures. */
export type DrinkabilityReportRow = {
  iWine: number;
  Wine: string;
  Available?: number;
  Linear?: number;
  Bell?: number;
  Early?: number;
  Late?: number;
  Fast?: number;
  TwinPeak?: number;
  Simple?: number;
  /** The number of the formula that was asked for. */
  Formula: number;
};
