import { largeResponse } from '@/platform/largeResponse';
import { parseJson } from '@/utils/parsing/parseJson';

const START = '"Results":[';
const BETWEEN_ROWS = '},{"';

/**
 * Parses a response with thousands of rows in `Results` in chunks, and passes on the rows of each. Returns the response
 * with only the last rows in `Results`.
 */
export async function readRows<Data extends { Results: unknown[] }>(
  body: unknown,
  onRows: (rows: Data['Results']) => void,
): Promise<Data> {
  let beforeRows = '';
  let text = '';
  await largeResponse.read(body, (chunk) => {
    text += chunk;
    if (!beforeRows) {
      const start = text.indexOf(START, text.length - chunk.length - START.length) + START.length;
      if (start < START.length) return;
      beforeRows = text.slice(0, start);
      text = text.slice(start);
    }
    const end = text.lastIndexOf(BETWEEN_ROWS);
    // Parsing fails if a string within a row looks like the end of the row: then waits for the next chunk.
    const rows = end < 0 ? undefined : (parseJson(`[${text.slice(0, end + 1)}]`) as Data['Results'] | undefined);
    if (!rows) return;
    onRows(rows);
    text = text.slice(end + 2);
  });
  const data = parseJson(beforeRows + text) as Data | null | undefined;
  if (!Array.isArray(data?.Results)) throw new Error('The response contains no rows');
  onRows(data.Results);
  return data;
}
