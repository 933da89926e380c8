import type { WineBottleResponse } from '@/api/records/bottle';
import { BottleState } from '@/constants/bottles';

type Field = keyof WineBottleResponse;

const STATES: readonly unknown[] = Object.values(BottleState);

/** What the lists cut and search as texts, and what they add up. */
const TEXTS: readonly Field[] = [
  'SortWine',
  'Keywords',
  'StoreName',
  'PurchaseDate',
  'DeliveryDate',
  'ConsumptionDate',
  'ConsumptionNote',
];
const NUMBERS: readonly Field[] = ['Vintage', 'Value', 'Price', 'NativePrice'];

const isMissingOr = (type: 'string' | 'number', value: unknown) =>
  value === undefined || value === null || typeof value === type;

/** Whether a row says which bottle of which wine it is, and holds nothing that would break the lists. */
export const isBottleRow = (row: Partial<WineBottleResponse> | null): row is WineBottleResponse =>
  Number.isInteger(row?.iBottle) &&
  Number.isInteger(row?.iWine) &&
  typeof row?.Wine === 'string' &&
  STATES.includes(row.BottleState) &&
  TEXTS.every((field) => isMissingOr('string', row[field])) &&
  NUMBERS.every((field) => isMissingOr('number', row[field]));
