/** Fields to store, for records that all have the same fields. */
export type RecordFields = {
  /** Fields with a separate value in each record. */
  own: readonly string[];
  /** Fields whose values many records share: each combination is stored once. */
  shared: readonly string[];
};

type StoredRecord = Record<string, unknown>;
type Packed = { own: string[]; shared: string[]; sharedValues: unknown[][]; records: unknown[][] };

/** Placeholder for a missing field. */
const ABSENT = '\0';

const pick = (record: StoredRecord, fields: readonly string[]) =>
  fields.map((field) => (record[field] === undefined ? ABSENT : record[field]));

/** With `fields`, records are stored as rows of values: less than a third of their size as plain JSON. */
export function packRecords(records: readonly StoredRecord[], fields?: RecordFields) {
  if (!fields) return JSON.stringify(records);
  // Leaves out fields that no record has, such as the scores of most publications.
  const isUsed = (field: string) => records.some((record) => record[field] !== undefined);
  const own = fields.own.filter(isUsed);
  const shared = fields.shared.filter(isUsed);
  const indexes = new Map<string, number>();
  const packed = records.map((record) => {
    const values = JSON.stringify(pick(record, shared));
    const index = indexes.get(values) ?? indexes.size;
    indexes.set(values, index);
    return [...pick(record, own), index];
  });
  const names = `"own":${JSON.stringify(own)},"shared":${JSON.stringify(shared)}`;
  return `{${names},"sharedValues":[${[...indexes.keys()].join()}],"records":${JSON.stringify(packed)}}`;
}

/**
 * Adds the records of a packed text to `entities`, and skips unreadable ones. The field names come from the text, so
 * fields may be added later.
 */
export function unpackRecords(text: string, id: string, entities: Record<number, StoredRecord>) {
  const keep = (record: StoredRecord | null) => {
    if (Number.isInteger(record?.[id])) entities[record![id] as number] = record!;
  };
  const stored = JSON.parse(text) as Packed | (StoredRecord | null)[];
  if (Array.isArray(stored)) {
    stored.forEach(keep);
    return;
  }
  const { own, shared, sharedValues, records } = stored;
  const put = (record: StoredRecord, fields: string[], values: unknown[]) => {
    for (let index = 0; index < fields.length; index++) {
      if (values[index] !== ABSENT) record[fields[index]!] = values[index];
    }
  };
  for (const values of records) {
    const common = values && sharedValues[values[own.length] as number];
    if (!common) continue;
    const record: StoredRecord = {};
    put(record, own, values);
    put(record, shared, common);
    keep(record);
  }
}
