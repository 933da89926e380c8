import { deleteDatabaseAsync, openDatabaseAsync, type SQLiteDatabase } from 'expo-sqlite';

import type { KeyValueStore } from './types';

const FILE = 'app-state.db';

async function open() {
  const database = await openDatabaseAsync(FILE);
  try {
    await database.execAsync(`
      PRAGMA journal_mode = WAL;
      PRAGMA synchronous = NORMAL;
      CREATE TABLE IF NOT EXISTS kv (k TEXT PRIMARY KEY NOT NULL, v TEXT) WITHOUT ROWID;
    `);
    return database;
  } catch (error) {
    await database.closeAsync();
    throw error;
  }
}

async function openOrRecreate() {
  try {
    return await open();
  } catch (error) {
    // Deletes only a corrupt file: it contains the member's data, and other errors may be temporary (full disk).
    if (!/not a database|malformed/.test(String(error))) throw error;
    await deleteDatabaseAsync(FILE);
    return open();
  }
}

let opened: Promise<SQLiteDatabase> | undefined;
const database = () => (opened ??= openOrRecreate());

let lastWrite: Promise<unknown> = Promise.resolve();

export const keyValueStore: KeyValueStore = {
  async read(prefix) {
    const rows = await (
      await database()
    ).getAllAsync<{ k: string; v: string }>('SELECT k, v FROM kv WHERE k >= ? AND k < ?', prefix, `${prefix}\uffff`);
    return rows.map(({ k, v }) => [k, v]);
  },

  // One transaction after the other: those of one connection can't overlap.
  write(changes) {
    const write = lastWrite.then(async () => {
      const db = await database();
      await db.withTransactionAsync(async () => {
        for (const [key, value] of changes) {
          if (value === null) await db.runAsync('DELETE FROM kv WHERE k = ?', key);
          else await db.runAsync('REPLACE INTO kv (k, v) VALUES (?, ?)', key, value);
        }
      });
    });
    lastWrite = write.catch(() => {});
    return write;
  },
};
