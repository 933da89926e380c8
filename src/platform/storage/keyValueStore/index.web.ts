import { openDB, type IDBPDatabase } from 'idb';

import type { KeyValueStore } from './types';

const ROWS = 'kv';

let opened: Promise<IDBPDatabase> | undefined;
const database = () =>
  (opened ??= openDB('app-state', 1, {
    upgrade: (created) => void created.createObjectStore(ROWS),
    // Some browsers close it while the page is suspended in the background: the next access reopens it.
    terminated: () => (opened = undefined),
  }));

export const keyValueStore: KeyValueStore = {
  async read(prefix) {
    const { store } = (await database()).transaction(ROWS);
    const range = IDBKeyRange.bound(prefix, `${prefix}\uffff`);
    const [keys, values] = await Promise.all([store.getAllKeys(range), store.getAll(range)]);
    return keys.map((key, index) => [String(key), values[index]]);
  },

  async write(changes) {
    const transaction = (await database()).transaction(ROWS, 'readwrite');
    const { store, done } = transaction;
    const requests = changes.map(([key, value]) => (value === null ? store.delete(key) : store.put(value, key)));
    // Otherwise the browser waits for the result of every request before it commits.
    transaction.commit();
    await Promise.all([...requests, done]);
  },
};
