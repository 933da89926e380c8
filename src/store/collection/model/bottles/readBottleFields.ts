import type { WinePurchase } from '@/api/records/purchase';
import { readFields, readId, readNumber, readText } from '@/utils/readValue';

import type { Bottle } from './bottle';

const TEXTS: readonly (keyof Bottle)[] = [
  'Size',
  'Location',
  'Bin',
  'StoreName',
  'BottleNote',
  'BottleCostCurrency',
  'Currency',
  'Barcode',
  'PurchaseNote',
  'PurchaseDate',
  'DeliveryDate',
  'ConsumptionDate',
  'ConsumptionNote',
  'ConsumptionRevenueCurrency',
];

const NUMBERS: readonly (keyof Bottle | keyof WinePurchase)[] = [
  'iWine',
  'iPurchase',
  'iSize',
  'BottleState',
  'BottleCost',
  'ConvertedBottleCost',
  'Price',
  'Value',
  'ConsumptionRevenue',
  'PurchaseQuantity',
  'Remaining',
];

const readers = Object.fromEntries([
  ...TEXTS.map((field) => [field, readText] as const),
  ...NUMBERS.map((field) => [field, readNumber] as const),
]);

/** Gives a bottle, or a purchase, the types that its screens count on: they cut texts and compare numbers. */
export const readBottleFields = <Row extends object>(row: Row): Row =>
  readFields(row, readers as Parameters<typeof readFields<Row>>[1]);

/** Those that say what they are and which bottles they brought. */
export const readPurchases = (rows: readonly (WinePurchase | null)[]): WinePurchase[] =>
  rows.flatMap((row) =>
    row && readId(row.iPurchase) !== undefined && Array.isArray(row.Bottles) ? readBottleFields(row) : [],
  );
