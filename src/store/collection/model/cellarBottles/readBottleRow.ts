import type { WineBottleResponse } from '@/api/records/bottle';
import { BottleState } from '@/constants/bottles';
import { readDay, readId, readNote, readNumber, readText } from '@/utils/parsing/readValue';

import { type CellarBottle, mapWineBottleReponseToCellarBottle, rowFields } from './cellarBottle';

const READERS = {
  string: readText,
  note: readNote,
  day: readDay,
  number: readNumber,
  unknown: (value: unknown) => value,
};

const listFields = (...types: (keyof typeof READERS)[]) =>
  rowFields.filter(({ type }) => types.includes(type)).map(({ to }) => to);

const TYPES = [
  { type: 'number', fields: listFields('number') },
  { type: 'string', fields: listFields('string', 'note', 'day') },
] as const;
/** Also read if they are strings already: dates may have a time, and notes end with blank lines. */
const normalized = rowFields.filter(({ type }) => type === 'note' || type === 'day');

const STATES: readonly unknown[] = Object.values(BottleState);

/**
 * Converts or removes fields of the wrong type, because the lists call string methods and add up numbers. Also needed
 * for stored bottles: earlier versions of the app stored the service's rows unchanged.
 */
export function cleanBottle(bottle: Partial<Record<keyof CellarBottle, unknown>>) {
  for (const { type, fields } of TYPES) {
    for (const field of fields) {
      const value = bottle[field];
      if (value === undefined || typeof value === type) continue;
      const readable = READERS[type](value);
      if (readable === undefined) delete bottle[field];
      else bottle[field] = readable;
    }
  }
  for (const { to, type } of normalized) if (bottle[to]) bottle[to] = READERS[type](bottle[to]);
  if (!STATES.includes(bottle.bottleState)) delete bottle.bottleState;
  if (!bottle.wine && bottle.sortWine) bottle.wine = bottle.sortWine;
}

type Row = Partial<WineBottleResponse>;

function isUnchanged(row: Row, existing: CellarBottle): boolean {
  for (const { from, to, type } of rowFields) {
    const value = row[from] ?? undefined;
    // The service may send "0000-00-00" for a missing date, which is undefined in the store.
    if (value !== existing[to] && READERS[type](value) !== existing[to]) return false;
  }
  return true;
}

/**
 * Parses a row; undefined if it lacks an id or the state. Most rows are unchanged: returns `existing` then, because
 * creating an object with so many fields takes far longer than comparing them.
 */
export function readBottleRow(row: Row | null, existing?: CellarBottle): CellarBottle | undefined {
  if (row && existing && isUnchanged(row, existing)) return existing;
  const iBottle = readId(row?.iBottle);
  const iWine = readId(row?.iWine);
  if (iBottle === undefined || iWine === undefined) return undefined;
  // Mutated, because a copy with so many fields takes ten times the memory on phones.
  const bottle: Partial<CellarBottle> = mapWineBottleReponseToCellarBottle(row as WineBottleResponse);
  cleanBottle(bottle);
  // Without a state, the bottle would be in no scope, and replace the one in the store.
  if (bottle.bottleState === undefined) return undefined;
  return bottle as CellarBottle;
}
