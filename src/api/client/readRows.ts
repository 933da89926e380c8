import { largeResponse } from '@/platform/largeResponse';
import { parseJson } from '@/utils/answers/parseJson';

const START = '"Results":[';
const BETWEEN_ROWS = '},{"';

/**
 * Parses a response with thousands of rows in `Results` in chunks, and passes on the rows of each. Returns the response
 * with only the last rows in `Results`.
 */
export async function readRows<Answer extends { Results: unknown[] }>(
  body: unknown,
  takeRows: (rows: Answer['Results']) => void,
): Promise<Answer> {
  let beforeRows = '';
  let text = '';
  await largeResponse.read(body, (piece) => {
    text += piece;
    if (!beforeRows) {
      const start = text.indexOf(START, text.length - piece.length - START.length) + START.length;
      if (start < START.length) return;
      beforeRows = text.slice(0, start);
      text = text.slice(start);
    }
    const end = text.lastIndexOf(BETWEEN_ROWS);
    // Parsing fails if a string within a row looks like the end of the row: then waits for the next chunk.
    const rows = end < 0 ? undefined : (parseJson(`[${text.slice(0, end + 1)}]`) as Answer['Results'] | undefined);
    if (!rows) return;
    takeRows(rows);
    text = text.slice(end + 2);
  });
  const answer = parseJson(beforeRows + text) as Answer | null | undefined;
  if (!Array.isArray(answer?.Results)) throw new Error('The response contains no rows');
  takeRows(answer.Results);
  return answer;
}
