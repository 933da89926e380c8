type Key = string | number;

/**
 * Records of one kind by key, with indexes by field. Records are replaced, never mutated, so indexes can't become
 * stale.
 */
export type Table<Row, Indexed extends keyof Row = never> = {
  readonly size: number;
  get(key: Key): Row | undefined;
  all(): Row[];
  /** In the order in which they were added. */
  where<Field extends Indexed>(field: Field, value: Row[Field]): Row[];
  put(row: Row): Row;
  remove(key: Key): void;
  clear(): void;
  /** The next unused number. Keys of removed records aren't reused until `clear`. */
  nextKey(): number;
};

export type TableOptions<Row, Indexed extends keyof Row> = {
  key: (row: Row) => Key;
  indexes?: readonly Indexed[];
  /** The first key that `nextKey` returns. */
  firstKey?: number;
};

export function createTable<Row extends object, Indexed extends keyof Row = never>({
  key,
  indexes = [],
  firstKey = 1,
}: TableOptions<Row, Indexed>): Table<Row, Indexed> {
  const rows = new Map<Key, Row>();
  const buckets = new Map(indexes.map((field) => [field, new Map<Row[Indexed], Map<Key, Row>>()]));
  let highestKey = firstKey - 1;

  const remove = (rowKey: Key) => {
    const row = rows.get(rowKey);
    if (row === undefined) return;
    rows.delete(rowKey);
    for (const [field, byValue] of buckets) byValue.get(row[field])?.delete(rowKey);
  };

  return {
    get size() {
      return rows.size;
    },
    get: (rowKey) => rows.get(rowKey),
    all: () => [...rows.values()],
    where: (field, value) => [...(buckets.get(field)?.get(value)?.values() ?? [])],
    put(row) {
      const rowKey = key(row);
      const old = rows.get(rowKey);
      rows.set(rowKey, row);
      for (const [field, byValue] of buckets) {
        if (old !== undefined && old[field] !== row[field]) byValue.get(old[field])?.delete(rowKey);
        const bucket = byValue.get(row[field]) ?? new Map<Key, Row>();
        byValue.set(row[field], bucket.set(rowKey, row));
      }
      if (typeof rowKey === 'number') highestKey = Math.max(highestKey, rowKey);
      return row;
    },
    remove,
    clear() {
      rows.clear();
      highestKey = firstKey - 1;
      for (const byValue of buckets.values()) byValue.clear();
    },
    nextKey: () => highestKey + 1,
  };
}
