import { readId, readNumber } from './readValue';

export {
  readDay as day,
  readId as integer,
  readNote as note,
  readNumber as number,
  readText as text,
} from './readValue';

/** Parses a value of the service. Returns undefined if it is missing, `null` or malformed. */
export type Reader<Value> = (value: unknown) => Value | undefined;

/** The id of a record: 0 means none. */
export const id = (value: unknown): number | undefined => readId(value) || undefined;

const FLAGS = new Map([
  ['true', true],
  ['false', false],
]);

export const flag = (value: unknown): boolean | undefined => {
  if (typeof value === 'boolean') return value;
  const number = readNumber(value);
  return number === undefined ? FLAGS.get(String(value).toLowerCase()) : number !== 0;
};

/** Accepts only the codes of an enumeration, such as `BottleState`. */
export const code = <Code extends number>(table: Readonly<Record<string, Code>>): Reader<Code> => {
  const codes: readonly unknown[] = Object.values(table);
  return (value) => {
    const number = readId(value);
    return codes.includes(number) ? (number as Code) : undefined;
  };
};

/** Adds a default, for fields that the app requires. */
export const withDefault =
  <Value>(read: Reader<Value>, other: Value) =>
  (value: unknown): Value =>
    read(value) ?? other;

const MISSING = Symbol('missing');

/** Marks a required field: without it the whole record is rejected. Blank strings count as missing. */
export const required =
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

/** Reads only the fields of the table. Missing and malformed ones are omitted. */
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

/** The same for a record from the device's storage. Mutates it, and keeps the fields that the app has added. */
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

/** Skips malformed rows. Returns undefined, which means unknown, if all rows are malformed or it isn't a list. */
export const rows =
  <Row>(read: Reader<Row>): Reader<Row[]> =>
  (list) => {
    if (!Array.isArray(list)) return undefined;
    const entries = list.flatMap((row) => read(row) ?? []);
    return list.length && !entries.length ? undefined : entries;
  };

/** The same for a list that the service may omit when it is empty. */
export const rowsOrEmpty = <Row>(read: Reader<Row>): Reader<Row[]> => {
  const readList = rows(read);
  return (list) => (list === undefined || list === null ? [] : readList(list));
};

/** Like `rows`, for a list that may arrive as an object, whose keys are ignored. */
export const values = <Row>(read: Reader<Row>): Reader<Row[]> => {
  const readList = rows(read);
  return (list) => readList(isRecord(list) ? Object.values(list) : list);
};

/** An object whose keys are data too, and keep their order. An empty one may arrive as an array. */
export const byKey =
  <Value>(read: Reader<Value>): Reader<Record<string, Value>> =>
  (value) => {
    if (typeof value !== 'object' || value === null) return undefined;
    const entries = Object.entries(value).map(([key, entry]) => [key, read(entry)] as const);
    return Object.fromEntries(entries.filter((entry): entry is [string, Value] => entry[1] !== undefined));
  };

const pageSummary = record({ Rows: readNumber });

/**
 * A page of results. If nothing was found, `Results` may be `null`, or missing if there is a `Summary`. A response with
 * neither is invalid.
 */
export const page = <Row>(read: Reader<Row>) => {
  const readFound = rowsOrEmpty(read);
  return (value: unknown) => {
    const { Results, Summary } = (value ?? {}) as { Results?: unknown; Summary?: unknown };
    const entries = Results !== undefined || Summary ? readFound(Results) : undefined;
    if (!entries) return undefined;
    // Includes malformed rows: callers compute the offset of the next page from it.
    const count = Array.isArray(Results) ? Results.length : 0;
    return { rows: entries, count, total: pageSummary(Summary)?.Rows };
  };
};

export type Infer<Reading extends Reader<unknown>> = NonNullable<ReturnType<Reading>>;
