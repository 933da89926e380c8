import { weakMapMemoize } from '@reduxjs/toolkit';

/** Normalized entries in the form of an entity adapter's state: by id, with their order. */
export type Records<Entry> = { ids: number[]; entities: Record<number, Entry> };

/**
 * Normalizes entries; if two have the same id, the later one wins. The entity adapter would write each of them through
 * an Immer draft, which takes a low-end phone 0.1 s for 5,000.
 */
export function toRecords<Entry>(entries: readonly Entry[], getId: (entry: Entry) => number): Records<Entry> {
  const ids: number[] = [];
  const entities: Record<number, Entry> = {};
  for (const entry of entries) {
    const id = getId(entry);
    if (!(id in entities)) ids.push(id);
    entities[id] = entry;
  }
  return { ids, entities };
}

/** The entries in their order. Memoized, so that selectors can return it. */
export const listRecords = weakMapMemoize(<Entry>({ ids, entities }: Records<Entry>): readonly Entry[] =>
  ids.map((id) => entities[id]!),
);
