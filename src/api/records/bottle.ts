import { mapValues } from 'es-toolkit/object/mapValues';

import { BottleState } from '@/constants/bottles';
import { DrinkabilityFormula } from '@/constants/preferences';
import type { ProPublicationKey, ProScoreKey } from '@/constants/reviewSources';
import {
  code,
  day,
  flag,
  id,
  integer,
  needed,
  number,
  or,
  record,
  rows,
  text,
  type Read,
} from '@/utils/answers/reading';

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

/** What the service leaves out of a bottle while it is empty. */
const emptiable = {
  Location: text,
  Bin: text,
  StoreName: text,
  BottleNote: text,
  PurchaseNote: text,
  PurchaseDate: day,
  DeliveryDate: day,
  Price: number,
  Value: number,
  BottleCost: number,
  ConsumptionDate: day,
  ConsumptionNote: text,
  ConsumptionRevenue: number,
  ConsumptionRevenueCurrency: text,
  iConsumptionType: integer,
  /** The kind's long text; GET `/bottles/{iBottle}` sends its number here, 0 when not consumed. */
  ConsumptionType: (value: unknown) => integer(value) ?? text(value),
  ShortType: text,
};
export const emptyDetails = mapValues(emptiable, () => undefined);

const details = {
  ...emptiable,
  iWine: id,
  iPurchase: integer,
  BottleState: code(BottleState),
  Size: text,
  /** "(n/a)" without a bin. */
  BinSort: text,
  Barcode: text,
  Currency: text,
  BottleCostCurrency: text,
};

const bottle = record({
  ...details,
  iBottle: id,
  iInventory: id,
  iSize: integer,
  Pending: flag,
});

/** Bottle of the answers on a single bottle, on the bottles of a wine and on purchases, which have two names for its id. */
export function bottleResponse(value: unknown) {
  const row = bottle(value);
  const iBottle = row?.iBottle ?? row?.iInventory;
  return iBottle ? { ...row, iBottle, iInventory: iBottle } : undefined;
}
export type BottleResponse = Read<typeof bottleResponse>;

/** Answer of POST `/my/wines` on one wine, as far as it tells of the bottles themselves. */
export const bottlesOfWine = record({
  Results: needed(rows(record({ ...details, iBottle: needed(id), NativePrice: number, NativePriceCurrency: text }))),
});
export type BottleOfWine = Read<typeof bottlesOfWine>['Results'][number];

/** Answer of the requests that make bottles. They are made also where it doesn't name them. */
export const madeBottles = or(record({ data: or(rows(record({ iBottle: needed(id) })), []) }), { data: [] });

/** A wine without a drinking window has no figures. */
export const drinkabilityRow = record({
  iWine: needed(id),
  Wine: or(text, ''),
  ...mapValues(DrinkabilityFormula, () => number),
  /** The number of the formula that was asked for. */
  Formula: number,
});
export type DrinkabilityReportRow = Read<typeof drinkabilityRow>;

/** Answer of GET `/wines/report/drinkability`. */
export const drinkabilityReport = record({ Results: needed(rows(drinkabilityRow)) });
