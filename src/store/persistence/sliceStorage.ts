import type { PersistedState, PersistState } from 'redux-persist';

import type { KeyValueStore } from '@/platform/storage/keyValueStore/types';

import { readStored } from './readStored';
import {
  getCollectionChanges,
  readCollection,
  type Collection,
  type Entities,
  type RowChange,
} from './storedCollection';

type Slice = Record<string, unknown>;

const NO_RECORDS: Entities = { ids: [], entities: {} };

/** The field in which `redux-persist` keeps the version of a slice. */
export const VERSION = '_persist';

/** `redux-persist` recreates this record at each start, so only its version is compared. */
const isSameVersion = (name: string, now: unknown, before: unknown) =>
  name === VERSION && (now as PersistState).version === (before as PersistState | undefined)?.version;

/**
 * `redux-persist` storage for whole slices: gets them as objects, compares them by reference with what is stored, and
 * writes only the differences, in one transaction.
 */
export function sliceStorage(rows: KeyValueStore, collections: Record<string, Collection> = {}) {
  const slices = new Map<string, Slice>();

  const removeItem = async (key: string) => {
    slices.delete(key);
    await rows.write((await rows.read(`${key}/`)).map(([row]) => [row, null]));
  };

  return {
    removeItem,

    async getItem(key: string) {
      const stored = new Map(await rows.read(`${key}/`));
      if (!stored.size) return undefined;

      // Without the version, the shape of the rest is unknown.
      const version = readStored(`${key}/${VERSION}`, stored.get(`${key}/${VERSION}`) ?? '');
      if (!version) {
        await removeItem(key);
        return undefined;
      }

      const slice: Slice = {};
      for (const [row, text] of stored) {
        const name = row.slice(key.length + 1);
        if (name.includes('/')) continue;
        const value = readStored(row, text);
        if (value !== undefined) slice[name] = value;
      }
      for (const name in collections) {
        const records = readCollection(stored, `${key}/${name}`, collections[name]!);
        if (records) slice[name] = records;
      }
      slices.set(key, slice);
      return slice as Slice & PersistedState;
    },

    async setItem(key: string, slice: Slice) {
      const before = slices.get(key) ?? {};
      const changes: RowChange[] = [];
      for (const name of Object.keys({ ...before, ...slice })) {
        const collection = collections[name];
        if (collection) {
          const now = (slice[name] ?? NO_RECORDS) as Entities;
          const previous = (before[name] ?? NO_RECORDS) as Entities;
          changes.push(...getCollectionChanges(`${key}/${name}`, collection, now, previous));
        } else if (slice[name] !== before[name] && !isSameVersion(name, slice[name], before[name])) {
          changes.push([`${key}/${name}`, slice[name] === undefined ? null : JSON.stringify(slice[name])]);
        }
      }
      if (changes.length) await rows.write(changes);
      slices.set(key, slice);
    },
  };
}
