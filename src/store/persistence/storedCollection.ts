import { listRecords, type Records } from '@/utils/records';

import { packRecords, unpackRecords, type RecordFields } from './packRecords';
import { readStored } from './readStored';

/** A large collection of a slice. It is stored in chunks, so that one changed record rewrites few others. */
export type Collection = {
  /** The field that holds a record's key. */
  id: string;
  /** The numeric field that assigns records to chunks. */
  chunkBy: string;
  fields?: RecordFields;
};

type StoredRecord = Record<string, unknown>;
export type Entities = Records<StoredRecord>;

/** A storage row and its new value; `null` removes it. */
export type RowChange = [key: string, value: string | null];

/** Must not change: records that are already stored would be in the wrong chunks. */
const CHUNKS = 256;

const chunkOf = (record: StoredRecord, { chunkBy }: Collection) => (Number(record[chunkBy]) >>> 0) % CHUNKS;

export function readCollection(rows: Map<string, string>, key: string, { id }: Collection): Entities | undefined {
  const entities: Entities['entities'] = {};
  let isStored = rows.has(`${key}/ids`);
  for (let chunk = 0; chunk < CHUNKS; chunk++) {
    const text = rows.get(`${key}/${chunk}`);
    if (!text) continue;
    isStored = true;
    readStored(`${key}/${chunk}`, text, () => unpackRecords(text, id, entities));
  }
  if (!isStored) return undefined;
  // Without a readable order, the records are in the order of their ids.
  const order = readStored(`${key}/ids`, rows.get(`${key}/ids`) ?? '');
  const ids = Array.isArray(order) ? (order as number[]).filter((one) => one in entities) : [];
  return { ids: ids.length ? ids : Object.keys(entities).map(Number), entities };
}

const chunksOf = new WeakMap<Entities, readonly StoredRecord[][]>();

/** Memoized: going through the whole collection for each change is slow on phones. */
function divide(records: Entities, collection: Collection): readonly StoredRecord[][] {
  const cached = chunksOf.get(records);
  if (cached) return cached;
  const chunks: StoredRecord[][] = [];
  for (const record of listRecords(records)) {
    (chunks[chunkOf(record, collection)] ??= []).push(record);
  }
  chunksOf.set(records, chunks);
  return chunks;
}

/** Rows to write after a change: the chunks that differ, and the ids if they have changed. */
export function getCollectionChanges(
  key: string,
  collection: Collection,
  now: Entities,
  before: Entities,
): RowChange[] {
  if (now === before) return [];
  const changes: RowChange[] = [];
  const added: StoredRecord[] = [];
  const removed = new Set<StoredRecord>();
  const hasSameIds = now.ids === before.ids;
  const previous = listRecords(before);
  listRecords(now).forEach((record, index) => {
    const old = hasSameIds ? previous[index] : before.entities[now.ids[index]!];
    if (record === old) return;
    added.push(record);
    if (old) removed.add(old);
  });
  if (!hasSameIds) {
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
}
