import type { PersistedState } from 'redux-persist';

import type { KeyValueStore } from '@/platform/storage/keyValueStore/types';

import { sliceStorage, VERSION } from './sliceStorage';
import type { Collection } from './storedCollection';

type Slices = Record<string, Record<string, unknown>>;

const toRows = (slices: Slices) =>
  Object.fromEntries(
    Object.entries(slices).flatMap(([slice, fields]) =>
      slice === VERSION
        ? [[slice, fields]]
        : Object.entries(fields).map(([name, value]) => [`${slice}.${name}`, value]),
    ),
  ) as Record<string, unknown>;

function toSlices(rows: Record<string, unknown>) {
  const slices: Slices = {};
  for (const [row, value] of Object.entries(rows)) {
    const [slice, name] = row.split('.') as [string, string?];
    if (name) (slices[slice] ??= {})[name] = value;
    else slices[slice] = value as Slices[string];
  }
  return slices as Slices & PersistedState;
}

/** Storage for a record of several slices. Each of their fields has its own row, so that only changes are written. */
export function recordStorage(rows: KeyValueStore, collections: Record<string, Record<string, Collection>>) {
  const storage = sliceStorage(rows, toRows(collections) as Record<string, Collection>);
  return {
    removeItem: storage.removeItem,
    async getItem(key: string) {
      const stored = await storage.getItem(key);
      return stored && toSlices(stored);
    },
    setItem: (key: string, slices: Slices) => storage.setItem(key, toRows(slices)),
  };
}
