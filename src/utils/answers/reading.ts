import { readId, readNumber } from './readValue';

export { readDay as day, readId as integer, readNumber as number, readText as text } from './readValue';

/** What a value of the service stands for. Nothing for one that is missing, `null` or says something else. */
export type Reader<Value> = (value: unknown) => Value | undefined;

/** The key of a record: 0 stands for none. */
export const id = (value: unknown): number | undefined => readId(value) || undefined;

const FLAGS = new Map<unknown, boolean>([
  ['true', true],
  ['false', false],
]);

export const flag = (value: unknown): boolean | undefined => {
  if (typeof value === 'boolean') return value;
  const number = readNumber(value);
  return number === undefined ? FLAGS.get(value) : number !== 0;
};

/** One of the codes of a table, such as `BottleState`. */
export const code = <Code extends number>(table: Readonly<Record<string, Code>>): Reader<Code> => {
  const codes: readonly unknown[] = Object.values(table);
  return (value) => {
    const number = readId(value);
    return codes.includes(number) ? (number as Code) : undefined;
  };
};

/** For a field that is never missing in the app. */
export const or =
  <Value>(read: Reader<Value>, other: Value) =>
  (value: unknown): Value =>
    read(value) ?? other;

const MISSING = Symbol('missing');

/** Marks a field without which there is no record. A text without a word is none. */
export const needed =
  <Value>(read: Reader<Value>) =>
  (value: unknown): Value => {
    const field = read(value);
    return field === undefined || (typeof field === 'string' && !field.trim()) ? (MISSING as Value) : field;
  };

type Fields = Readonly<Record<string, (value: unknown) => unknown>>;
type Simple<Type> = { [Key in keyof Type]: Type[Key] };
type Entry<Table extends Fields> = Simple<
  {
    [Field in keyof Table as undefined extends ReturnType<Table[Field]> ? never : Field]: ReturnType<Table[Field]>;
  } & {
    [Field in keyof Table as undefined extends ReturnType<Table[Field]> ? Field : never]?: ReturnType<Table[Field]>;
  }
>;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Reads the fields of a table, and only these. One that is missing, or can't be read, is absent. */
export function record<Table extends Fields>(table: Table): Reader<Entry<Table>> & { fields: Table } {
  const fields = Object.entries(table);
  const read = (value: unknown) => {
    if (!isRecord(value)) return undefined;
    const entry: Record<string, unknown> = {};
    for (const [name, read] of fields) {
      const field = read(value[name]);
      if (field === MISSING) return undefined;
      if (field !== undefined) entry[name] = field;
    }
    return entry as Entry<Table>;
  };
  return Object.assign(read, { fields: table });
}

/** The same for a record that the device has stored. It stays the object that it is, with what the app has added. */
export function storedRecord(table: Fields): Reader<object> {
  const fields = Object.entries(table);
  return (value) => {
    if (!isRecord(value)) return undefined;
    for (const [name, read] of fields) {
      const field = read(value[name]);
      if (field === MISSING) return undefined;
      if (field === undefined) delete value[name];
      else value[name] = field;
    }
    return value;
  };
}

/** An odd row costs itself only. What is no list, or holds no readable row, says nothing about what there is. */
export const rows =
  <Row>(read: Reader<Row>): Reader<Row[]> =>
  (list) => {
    if (!Array.isArray(list)) return undefined;
    const entries = list.flatMap((row) => read(row) ?? []);
    return list.length && !entries.length ? undefined : entries;
  };

/** The same for a list that may be left out when it is empty. */
export const rowsOrNone = <Row>(read: Reader<Row>): Reader<Row[]> => {
  const readList = rows(read);
  return (list) => (list === undefined || list === null ? [] : readList(list));
};

/** Like `rows`, for a list that may come as a record, of which only the values count. */
export const values = <Row>(read: Reader<Row>): Reader<Row[]> => {
  const readList = rows(read);
  return (list) => readList(isRecord(list) ? Object.values(list) : list);
};

/** A record whose keys are data too, in their order. An empty one may come as a list. */
export const byKey =
  <Value>(read: Reader<Value>): Reader<Record<string, Value>> =>
  (value) => {
    if (typeof value !== 'object' || value === null) return undefined;
    const entries = Object.entries(value).map(([key, entry]) => [key, read(entry)] as const);
    return Object.fromEntries(entries.filter((entry): entry is [string, Value] => entry[1] !== undefined));
  };

const pageSummary = record({ Rows: readNumber });

/**
 * A page of what a search or a list has found. One that has found nothing may send `null`, or only their number; an
 * answer with neither says nothing about what there is.
 */
export const page = <Row>(read: Reader<Row>) => {
  const readFound = rowsOrNone(read);
  return (value: unknown) => {
    const { Results, Summary } = (value ?? {}) as { Results?: unknown; Summary?: unknown };
    const entries = Results !== undefined || Summary ? readFound(Results) : undefined;
    if (!entries) return undefined;
    // Whoever asks for the next page counts the rows that can't be read, too.
    const count = Array.isArray(Results) ? Results.length : 0;
    return { rows: entries, count, total: pageSummary(Summary)?.Rows };
  };
};

/** The type of what a reader gives. */
export type Read<Reading extends Reader<unknown>> = NonNullable<ReturnType<Reading>>;
