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
  note,
  required,
  number,
  withDefault,
  record,
  rows,
  text,
  type Infer,
} from '@/utils/parsing/schema';

/** "unknown" is kept as sent. */
type FieldTypes = { string: string; note: string; day: string; number: number; unknown: unknown };
export type WineBottleField = { name: string; type: keyof FieldTypes; isOwn?: true };

/**
 * Fields of a row of POST `/my/wines`, which is a bottle with its wine. `name` is the field's name in the app. Fields
 * with `isOwn` may differ between bottles, the others are the same for all bottles of a wine.
 */
export const wineBottleFields = {
  iBottle: { name: 'iBottle', type: 'number', isOwn: true },
  BottleState: { name: 'bottleState', type: 'number', isOwn: true },
  iWine: { name: 'iWine', type: 'number' },
  Type: { name: 'type', type: 'string' },
  Color: { name: 'color', type: 'string' },
  Category: { name: 'category', type: 'string' },
  iPurchase: { name: 'iPurchase', type: 'number', isOwn: true },
  ShortType: { name: 'shortType', type: 'string', isOwn: true },
  ConsumptionDate: { name: 'consumptionDate', type: 'day', isOwn: true },
  ConsumptionNote: { name: 'consumptionNote', type: 'note', isOwn: true },
  Vintage: { name: 'vintage', type: 'number' },
  Wine: { name: 'wine', type: 'string' },
  SortWine: { name: 'sortWine', type: 'string' },
  Locale: { name: 'locale', type: 'string' },
  Producer: { name: 'producer', type: 'string' },
  Varietal: { name: 'varietal', type: 'string' },
  MasterVarietal: { name: 'masterVarietal', type: 'string' },
  Designation: { name: 'designation', type: 'string' },
  Vineyard: { name: 'vineyard', type: 'string' },
  Country: { name: 'country', type: 'string' },
  Region: { name: 'region', type: 'string' },
  SubRegion: { name: 'subRegion', type: 'string' },
  Appellation: { name: 'appellation', type: 'string' },
  /** Words that the text search of the collection matches. */
  Keywords: { name: 'keywords', type: 'string' },
  /** "none" without a picture. */
  ImageFileName: { name: 'imageFileName', type: 'string' },
  ImageWidth: { name: 'imageWidth', type: 'number' },
  ImageHeight: { name: 'imageHeight', type: 'number' },
  Barcode: { name: 'barcode', type: 'string', isOwn: true },
  WineBarcode: { name: 'wineBarcode', type: 'unknown' },
  /** Of `Price` and `Value`. */
  Currency: { name: 'currency', type: 'string', isOwn: true },
  ExchangeRate: { name: 'exchangeRate', type: 'unknown', isOwn: true },
  Value: { name: 'value', type: 'number', isOwn: true },
  Price: { name: 'price', type: 'number', isOwn: true },
  /** The cost as entered. */
  NativePrice: { name: 'nativePrice', type: 'number', isOwn: true },
  NativePriceCurrency: { name: 'nativePriceCurrency', type: 'string', isOwn: true },
  MenuPrice: { name: 'menuPrice', type: 'unknown', isOwn: true },
  Size: { name: 'size', type: 'string', isOwn: true },
  /** Rises with the volume: 12 for 750ml. */
  SortSize: { name: 'sortSize', type: 'number', isOwn: true },
  StoreName: { name: 'storeName', type: 'string', isOwn: true },
  PurchaseDate: { name: 'purchaseDate', type: 'day', isOwn: true },
  DeliveryDate: { name: 'deliveryDate', type: 'day', isOwn: true },
  Location: { name: 'location', type: 'string', isOwn: true },
  BeginConsume: { name: 'beginConsume', type: 'number' },
  /** 9999 if open-ended. */
  EndConsume: { name: 'endConsume', type: 'number' },
  WindowSource: { name: 'windowSource', type: 'string' },
  iConsumptionType: { name: 'iConsumptionType', type: 'number', isOwn: true },
  ConsumptionType: { name: 'consumptionType', type: 'string', isOwn: true },
  cLabels: { name: 'cLabels', type: 'unknown', isOwn: true },
  BarcodePrinted: { name: 'barcodePrinted', type: 'unknown', isOwn: true },
  BinSort: { name: 'binSort', type: 'string', isOwn: true },
  LikeVotes: { name: 'likeVotes', type: 'unknown' },
  LikePercent: { name: 'likePercent', type: 'unknown' },
  LikeIt: { name: 'likeIt', type: 'unknown' },
  PNotes: { name: 'pNotes', type: 'unknown' },
  /** The member's own score: "92", or lowest to highest "88-92". */
  PScore: { name: 'pScore', type: 'string' },
  CNotes: { name: 'cNotes', type: 'number' },
  CScore: { name: 'cScore', type: 'number' },
  Bin: { name: 'bin', type: 'string', isOwn: true },
  PurchaseNote: { name: 'purchaseNote', type: 'note', isOwn: true },
  BottleNote: { name: 'bottleNote', type: 'note', isOwn: true },
  /** The wine's `UPCRecord` list as JSON. */
  UPCInfo: { name: 'upcInfo', type: 'string' },
} as const satisfies Record<string, WineBottleField>;

type Fields = typeof wineBottleFields;
type Row = { -readonly [Field in keyof Fields]: FieldTypes[Fields[Field]['type']] } & { BottleState: BottleState };

type NeverEmpty = 'iBottle' | 'BottleState' | 'iWine' | 'iPurchase' | 'Vintage' | 'Wine' | 'Size' | 'SortSize';

export type WineBottleResponse = Pick<Row, NeverEmpty> &
  Partial<Row> & { [Key in ProScoreKey]?: string | number } & {
    [Key in `${ProPublicationKey}${'Begin' | 'End'}`]?: number;
  };

/** Response of POST `/my/wines`. `Wines` counts the wines in `Results`; the others cover all the member's bottles. */
export type CellarListResponse = {
  Summary: { Purchased: number; Consumed: number; Pending: number; Wines: number };
  Results: WineBottleResponse[];
};

/** Fields that the service omits from a bottle if they are empty. */
const emptiable = {
  Location: text,
  Bin: text,
  StoreName: text,
  BottleNote: note,
  PurchaseNote: note,
  PurchaseDate: day,
  DeliveryDate: day,
  BottleCost: number,
  ConsumptionDate: day,
  ConsumptionNote: note,
  ConsumptionRevenue: number,
  ConsumptionRevenueCurrency: text,
  iConsumptionType: integer,
  /** Long name of the type. GET `/bottles/{iBottle}` sends its number instead, 0 if not consumed. */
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
  Price: number,
  Value: number,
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

/** A bottle in responses for a single bottle, a wine's bottles or purchases. Its id is `iBottle` or `iInventory`. */
export function bottleResponse(value: unknown) {
  const row = bottle(value);
  const iBottle = row?.iBottle ?? row?.iInventory;
  return iBottle ? { ...row, iBottle, iInventory: iBottle } : undefined;
}
export type BottleResponse = Infer<typeof bottleResponse>;

/** Response of POST `/my/wines` for one wine: only the bottles' own fields. */
export const bottlesOfWine = record({
  Results: required(
    rows(record({ ...details, iBottle: required(id), NativePrice: number, NativePriceCurrency: text })),
  ),
});
export type BottleOfWine = Infer<typeof bottlesOfWine>['Results'][number];

/** Response of requests that create bottles. The bottles exist even if it doesn't list them. */
export const createdBottles = withDefault(record({ data: withDefault(rows(record({ iBottle: required(id) })), []) }), {
  data: [],
});

/** Wines without a drinking window lack the formulas' values. */
export const drinkabilityRow = record({
  iWine: required(id),
  Wine: withDefault(text, ''),
  ...mapValues(DrinkabilityFormula, () => number),
});
export type DrinkabilityReportRow = Infer<typeof drinkabilityRow>;

/** Response of GET `/wines/report/drinkability`. */
export const drinkabilityReport = record({ Results: required(rows(drinkabilityRow)) });
