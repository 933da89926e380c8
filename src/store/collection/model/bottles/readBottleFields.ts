import type { WinePurchase } from '@/api/records/purchase';
import { readDay, readFields, readId, readNumber, readText } from '@/utils/answers/readValue';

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
  'ConsumptionNote',
  'ConsumptionRevenueCurrency',
];

const DAYS: readonly (keyof Bottle)[] = ['PurchaseDate', 'DeliveryDate', 'ConsumptionDate'];

const NUMBERS: readonly (keyof Bottle | keyof WinePurchase | 'NativePrice')[] = [
  'iInventory',
  'iWine',
  'iPurchase',
  'iSize',
  'iConsumptionType',
  'BottleState',
  'BottleCost',
  'NativePrice',
  'ConvertedBottleCost',
  'Price',
  'Value',
  'ConsumptionRevenue',
  'PurchaseQuantity',
  'Remaining',
];

const readers = Object.fromEntries([
  ...TEXTS.map((field) => [field, readText] as const),
  ...DAYS.map((field) => [field, readDay] as const),
  ...NUMBERS.map((field) => [field, readNumber] as const),
]);

/** Gives a bottle, or a purchase, the types that its screens count on: they cut texts and compare numbers. */
export const readBottleFields = <Row extends object>(row: Row): Row => readFields(row, readers);

/** An id can come as a text, and a row without one names no bottle. */
export const readBottles = <Row extends Partial<Record<'iBottle' | 'iInventory', number>>>(
  rows: readonly (Row | null)[],
): (Row & { iBottle: number })[] =>
  rows.flatMap((row) => {
    const iBottle = readId(row?.iBottle ?? row?.iInventory);
    return row && iBottle !== undefined ? [{ ...readBottleFields(row), iBottle }] : [];
  });

/** Those that say what they are and which bottles they brought. */
export const readPurchases = (rows: readonly (WinePurchase | null)[]): WinePurchase[] =>
  rows.flatMap((row) => {
    if (!row || readId(row.iPurchase) === undefined || !Array.isArray(row.Bottles)) return [];
    // Here it is a number, of a bottle it is a switch.
    const purchase = readFields(readBottleFields(row), { Pending: readNumber });
    const Bottles = readBottles(row.Bottles);
    return { ...purchase, Bottles, PurchaseQuantity: purchase.PurchaseQuantity ?? Bottles.length };
  });
