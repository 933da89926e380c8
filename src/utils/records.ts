/** Normalized entries in the form of an entity adapter's state: by id, with their order. */
export type Records<Entry> = { ids: number[]; entities: Record<number, Entry> };

/**
 * Normalizes entries; if two have the same id, the later one wins. The entity adapter would write each of them through
 * an Immer draft, which takes seconds on a phone.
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

const lists = new WeakMap<object, readonly unknown[]>();

/** The entries in their order, memoized for each `records` object. */
export function listRecords<Entry>(records: Records<Entry>): readonly Entry[] {
  const cached = lists.get(records) as readonly Entry[] | undefined;
  if (cached) return cached;
  const list = records.ids.map((id) => records.entities[id]!);
  lists.set(records, list);
  return list;
}

/**
 * Applies each change to the entry with its id. Creates `entities` lazily: indexing thousands of entries takes longer
 * than everything else after a change.
 */
export function changeRecords<Entry, Change extends { id: number }>(
  records: Records<Entry>,
  changes: readonly Change[],
  apply: (entry: Entry, change: Change) => Entry,
): Records<Entry> {
  const { ids } = records;
  const changedIds = new Set(changes.map(({ id }) => id));
  const indexes = new Map<number, number>();
  ids.forEach((id, index) => {
    if (changedIds.has(id)) indexes.set(id, index);
  });
  if (!indexes.size) return records;
  const list = [...listRecords(records)];
  for (const change of changes) {
    const index = indexes.get(change.id);
    if (index !== undefined) list[index] = apply(list[index]!, change);
  }

  let entities: Records<Entry>['entities'] | undefined;
  const changed = {
    ids,
    get entities() {
      if (!entities) {
        entities = {};
        for (let index = 0; index < ids.length; index++) entities[ids[index]!] = list[index]!;
      }
      return entities;
    },
  };
  lists.set(changed, list);
  return changed;
}
