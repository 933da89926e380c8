import type { WineBottleResponse } from '@/api/records/bottle';
import { BottleState } from '@/constants/bottles';
import { ProPublicationKeys } from '@/constants/reviewSources';
import { readId, readNumber, readText } from '@/utils/answers/readValue';
import { parseCalendarDay } from '@/utils/isoDates';

import { type CellarBottle, mapWineBottleReponseToCellarBottle, rowFields } from './cellarBottle';

type Field = keyof CellarBottle;

const NUMBERS: readonly Field[] = [
  'bottleState',
  'iPurchase',
  'vintage',
  'value',
  'price',
  'nativePrice',
  'sortSize',
  'beginConsume',
  'endConsume',
  'iConsumptionType',
  'cNotes',
  'cScore',
  ...ProPublicationKeys.flatMap((key) => [`${key}Begin`, `${key}End`] as const),
];

const TEXTS: readonly Field[] = [
  'type',
  'color',
  'category',
  'shortType',
  'consumptionDate',
  'consumptionNote',
  'wine',
  'sortWine',
  'producer',
  'varietal',
  'masterVarietal',
  'country',
  'region',
  'subRegion',
  'appellation',
  'keywords',
  'imageFileName',
  'barcode',
  'currency',
  'nativePriceCurrency',
  'size',
  'storeName',
  'purchaseDate',
  'deliveryDate',
  'location',
  'bin',
  'binSort',
  'consumptionType',
  'pScore',
  'purchaseNote',
  'bottleNote',
  'upcInfo',
];

const DAYS = ['purchaseDate', 'deliveryDate', 'consumptionDate'] as const;

const isNoDay = (date: string) => parseCalendarDay(date) === undefined;

const STATES: readonly unknown[] = Object.values(BottleState);

/** A field that can't be read is left out: the lists cut and search texts and add up numbers. */
function settle(
  bottle: Record<string, unknown>,
  fields: readonly Field[],
  type: string,
  read: typeof readNumber | typeof readText,
) {
  for (const field of fields) {
    const value = bottle[field];
    if (value === undefined || typeof value === type) continue;
    const readable = read(value);
    if (readable === undefined) delete bottle[field];
    else bottle[field] = readable;
  }
}

/** Also for bottles from the storage: earlier versions of the app kept the service's rows as they came. */
export function settleBottle(bottle: Partial<CellarBottle>) {
  settle(bottle, NUMBERS, 'number', readNumber);
  settle(bottle, TEXTS, 'string', readText);
  if (!STATES.includes(bottle.bottleState)) delete bottle.bottleState;
  if (!bottle.wine && bottle.sortWine) bottle.wine = bottle.sortWine;
}

type Row = Partial<WineBottleResponse>;

const types = new Map([
  ...NUMBERS.map((field) => [field, 'number'] as const),
  ...TEXTS.map((field) => [field, 'string'] as const),
]);
const typedFields = rowFields.map(([from, to]) => ({
  from,
  to,
  type: types.get(to),
  isDay: (DAYS as readonly Field[]).includes(to),
}));

function isKnown(row: Row, known: CellarBottle): boolean {
  for (const { from, to, type, isDay } of typedFields) {
    const value = row[from] ?? undefined;
    const isSame =
      value === known[to]
        ? !type || value === undefined || typeof value === type
        : // The service may tell a missing date as "0000-00-00", each time.
          isDay && known[to] === undefined && isNoDay(String(value));
    if (!isSame) return false;
  }
  return true;
}

/**
 * The bottle of a row; only one without its ids or its state is none. Most rows repeat what is known: that record is
 * given back then, since a new one of so many fields takes far longer than to compare them.
 */
export function readBottleRow(row: Row | null, known?: CellarBottle): CellarBottle | undefined {
  if (row && known && isKnown(row, known)) return known;
  const iBottle = readId(row?.iBottle);
  const iWine = readId(row?.iWine);
  if (iBottle === undefined || iWine === undefined) return undefined;
  // Changed in place: a copy of so many fields takes ten times the memory on phones.
  const bottle: Partial<CellarBottle> = mapWineBottleReponseToCellarBottle(row as WineBottleResponse);
  bottle.iBottle = iBottle;
  bottle.iWine = iWine;
  settleBottle(bottle);
  // It would lie in no scope, and take the place of the bottle that is held.
  if (bottle.bottleState === undefined) return undefined;
  for (const field of DAYS) if (bottle[field] && isNoDay(bottle[field])) bottle[field] = undefined;
  return bottle as CellarBottle;
}
