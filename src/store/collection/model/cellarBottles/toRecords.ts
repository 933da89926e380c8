import type { EntityState } from '@reduxjs/toolkit';

/**
 * Entries by their ids, in their order; of two with one id the later counts. The entity adapter would write each of
 * them through a draft, which takes seconds on a phone.
 */
export function toRecords<Entry>(
  entries: readonly Entry[],
  getId: (entry: Entry) => number,
): EntityState<Entry, number> {
  const ids: number[] = [];
  const entities: Record<number, Entry> = {};
  for (const entry of entries) {
    const id = getId(entry);
    if (!(id in entities)) ids.push(id);
    entities[id] = entry;
  }
  return { ids, entities };
}
