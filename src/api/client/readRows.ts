import { parseJson } from '@/utils/parsing/parseJson';

const START = '"Results":[';
const BETWEEN_ROWS = '},{"';

/** In characters. Small enough to respond to a press in time, large enough that the pauses don't add up to seconds. */
const CHUNK_SIZE = 500_000;

/**
 * Parses a response with thousands of rows in `Results` in chunks, and passes on the rows of each: in one go, it would
 * block a low-end phone for half a second. Returns the response with only the last rows in `Results`.
 */
export async function readRows<Data extends { Results: unknown[] }>(
  body: unknown,
  onRows: (rows: Data['Results']) => void,
): Promise<Data> {
  const text = String(body);
  const start = text.indexOf(START) + START.length;
  let position = start;
  let end = text.indexOf(BETWEEN_ROWS, start + CHUNK_SIZE);
  while (end >= 0) {
    // Parsing fails if a string within a row looks like the end of the row: the next chunk then includes this one.
    const rows = parseJson(`[${text.slice(position, end + 1)}]`) as Data['Results'] | undefined;
    if (rows) {
      onRows(rows);
      position = end + 2;
      await new Promise((resolve) => setTimeout(resolve));
    }
    end = text.indexOf(BETWEEN_ROWS, end + CHUNK_SIZE);
  }
  const data = parseJson(text.slice(0, start) + text.slice(position)) as Data | null | undefined;
  if (!Array.isArray(data?.Results)) throw new Error('The response contains no rows');
  onRows(data.Results);
  return data;
}
