import type { EntityState } from '@reduxjs/toolkit';
import type { PersistedState, PersistState } from 'redux-persist';

import type { KeyValueStore } from '@/platform/keyValueStore/types';
import { describeFailure } from '@/utils/describeFailure';

import { packRecords, unpackRecords, type RecordFields } from './packRecords';

/** A large collection of a slice. It is stored in chunks, so that one changed record rewrites few others. */
export type Collection = {
  /** The field that holds a record's key. */
  id: string;
  /** The field with the number by which records fall into chunks. */
  chunkBy: string;
  fields?: RecordFields;
};

type StoredRecord = Record<string, unknown>;
type Entities = EntityState<StoredRecord, number>;
type Slice = Record<string, unknown>;
type Change = [key: string, value: string | null];

/** Never change it under stored data: records would be looked for in other chunks. */
const CHUNKS = 256;
const NO_RECORDS: Entities = { ids: [], entities: {} };
const VERSION = '_persist';

/** `redux-persist` makes this record anew at each start; only its version tells anything. */
const isSameVersion = (name: string, now: unknown, before: unknown) =>
  name === VERSION && (now as PersistState).version === (before as PersistState | undefined)?.version;

const readRow = <Value>(key: string, read: () => Value): Value | undefined => {
  try {
    return read();
  } catch (failure) {
    console.warn(`Stored record ${key} is unreadable`, describeFailure(failure).name);
    return undefined;
  }
};

/**
 * The storage of `redux-persist` for whole slices: it gets them as objects, compares them by reference
 * with what it holds, and writes only what differs, in one transaction.
 */
export function sliceStorage(rows: KeyValueStore, collections: Record<string, Collection> = {}) {
  const held = new Map<string, Slice>();

  const chunkOf = (record: StoredRecord, { chunkBy }: Collection) => (Number(record[chunkBy]) >>> 0) % CHUNKS;

  const readCollection = (stored: Map<string, string>, key: string, collection: Collection): Entities | undefined => {
    const entities: Entities['entities'] = {};
    let isStored = stored.has(`${key}/ids`);
    for (let chunk = 0; chunk < CHUNKS; chunk++) {
      const text = stored.get(`${key}/${chunk}`);
      if (!text) continue;
      isStored = true;
      readRow(`${key}/${chunk}`, () => unpackRecords(text, collection.id, entities));
    }
    if (!isStored) return undefined;
    // Without their order the records are still all there.
    const order = readRow(`${key}/ids`, () => JSON.parse(stored.get(`${key}/ids`) ?? '') as unknown);
    const ids = Array.isArray(order) ? (order as number[]) : Object.keys(entities).map(Number);
    return { ids: ids.filter((id) => id in entities), entities };
  };

  const chunksOf = new WeakMap<Entities, readonly StoredRecord[][]>();

  /** Remembered: to find the few records of a chunk again, all would have to be read, which takes phones long. */
  const divide = (records: Entities, collection: Collection): readonly StoredRecord[][] => {
    const known = chunksOf.get(records);
    if (known) return known;
    const chunks: StoredRecord[][] = [];
    for (const id of records.ids) {
      const record = records.entities[id]!;
      (chunks[chunkOf(record, collection)] ??= []).push(record);
    }
    chunksOf.set(records, chunks);
    return chunks;
  };

  const diffCollection = (key: string, collection: Collection, now: Entities, before: Entities): Change[] => {
    if (now === before) return [];
    const changes: Change[] = [];
    const added: StoredRecord[] = [];
    const removed = new Set<StoredRecord>();
    for (const id of now.ids) {
      const record = now.entities[id]!;
      const old = before.entities[id];
      if (record === old) continue;
      added.push(record);
      if (old) removed.add(old);
    }
    if (now.ids !== before.ids) {
      changes.push([`${key}/ids`, JSON.stringify(now.ids)]);
      for (const id of before.ids) if (!now.entities[id]) removed.add(before.entities[id]!);
    }

    const chunks = [...divide(before, collection)];
    const dirty = new Set([...removed, ...added].map((record) => chunkOf(record, collection)));
    for (const chunk of dirty) chunks[chunk] = (chunks[chunk] ?? []).filter((record) => !removed.has(record));
    for (const record of added) chunks[chunkOf(record, collection)]!.push(record);
    chunksOf.set(now, chunks);
    for (const chunk of dirty) {
      const records = chunks[chunk]!;
      changes.push([`${key}/${chunk}`, records.length ? packRecords(records, collection.fields) : null]);
    }
    return changes;
  };

  const removeItem = async (key: string) => {
    held.delete(key);
    await rows.write((await rows.read(`${key}/`)).map(([row]) => [row, null]));
  };

  return {
    removeItem,

    async getItem(key: string) {
      const stored = new Map(await rows.read(`${key}/`));
      if (!stored.size) return undefined;

      // Without its version nobody knows the shape of the rest.
      const version = readRow(`${key}/${VERSION}`, () => JSON.parse(stored.get(`${key}/${VERSION}`) ?? '') as unknown);
      if (!version) {
        await removeItem(key);
        return undefined;
      }

      const slice: Slice = {};
      for (const [row, text] of stored) {
        const name = row.slice(key.length + 1);
        if (name.includes('/')) continue;
        const value = readRow(row, () => JSON.parse(text) as unknown);
        if (value !== undefined) slice[name] = value;
      }
      for (const name in collections) {
        const records = readCollection(stored, `${key}/${name}`, collections[name]!);
        if (records) slice[name] = records;
      }
      held.set(key, slice);
      return slice as Slice & PersistedState;
    },

    async setItem(key: string, slice: Slice) {
      const before = held.get(key) ?? {};
      const changes: Change[] = [];
      for (const name of Object.keys({ ...before, ...slice })) {
        const collection = collections[name];
        if (collection) {
          const now = (slice[name] ?? NO_RECORDS) as Entities;
          changes.push(...diffCollection(`${key}/${name}`, collection, now, (before[name] ?? NO_RECORDS) as Entities));
        } else if (slice[name] !== before[name] && !isSameVersion(name, slice[name], before[name])) {
          changes.push([`${key}/${name}`, slice[name] === undefined ? null : JSON.stringify(slice[name])]);
        }
      }
      if (changes.length) await rows.write(changes);
      held.set(key, slice);
    },
  };
}
