import { difference } from 'es-toolkit/array/difference';
import { groupBy } from 'es-toolkit/array/groupBy';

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

/** Rows to write after a change: the chunks that differ, and the ids if they have changed. */
export function getCollectionChanges(
  key: string,
  { chunkBy, fields }: Collection,
  now: Entities,
  before: Entities,
): RowChange[] {
  if (now === before) return [];
  const changes: RowChange[] = now.ids === before.ids ? [] : [[`${key}/ids`, JSON.stringify(now.ids)]];
  const records = listRecords(now);
  const previous = listRecords(before);
  const getChunk = (record: StoredRecord) => (Number(record[chunkBy]) >>> 0) % CHUNKS;
  const changed = new Set([...difference(records, previous), ...difference(previous, records)].map(getChunk));
  const chunks = groupBy(
    records.filter((record) => changed.has(getChunk(record))),
    getChunk,
  );
  for (const chunk of changed) {
    const remaining = chunks[chunk];
    changes.push([`${key}/${chunk}`, remaining ? packRecords(remaining, fields) : null]);
  }
  return changes;
}
