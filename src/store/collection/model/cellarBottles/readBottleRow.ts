import type { WineBottleResponse } from '@/api/records/bottle';
import { BottleState } from '@/constants/bottles';
import { ProPublicationKeys } from '@/constants/reviewSources';
import { readId, readNumber, readText } from '@/utils/readValue';

import { type CellarBottle, mapWineBottleReponseToCellarBottle } from './cellarBottle';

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

/** The bottle of a row; only one without its ids is none. */
export function readBottleRow(row: Partial<WineBottleResponse> | null): CellarBottle | undefined {
  const iBottle = readId(row?.iBottle);
  const iWine = readId(row?.iWine);
  if (iBottle === undefined || iWine === undefined) return undefined;
  // Changed in place: a copy of so many fields takes ten times the memory on phones.
  const bottle: Partial<CellarBottle> = mapWineBottleReponseToCellarBottle(row as WineBottleResponse);
  bottle.iBottle = iBottle;
  bottle.iWine = iWine;
  settle(bottle, NUMBERS, 'number', readNumber);
  settle(bottle, TEXTS, 'string', readText);
  if (!STATES.includes(bottle.bottleState)) delete bottle.bottleState;
  if (!bottle.wine && bottle.sortWine) bottle.wine = bottle.sortWine;
  return bottle as CellarBottle;
}
