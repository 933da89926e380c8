import { createBreaks } from '@/utils/createBreaks';

/** In characters: little enough for a cheap phone to read within a frame. */
const PIECE = 50_000;

const START = '"Results":[';
const BETWEEN_ROWS = '},{"';

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/**
 * Parses an answer with thousands of rows in `Results` bit by bit, and hands them over as they come: in one go a cheap
 * phone would stand still for a second. Gives the answer, of which only the last rows are left.
 */
export async function readRows<Answer extends { Results: unknown[] }>(
  text: string,
  takeRows: (rows: Answer['Results']) => void,
): Promise<Answer> {
  const takeBreak = createBreaks();
  const list = text.indexOf(START);
  const start = list < 0 ? text.length : list + START.length;
  let from = start;
  for (;;) {
    const end = text.indexOf(BETWEEN_ROWS, from + PIECE);
    // A text within a row may look like the end of one: then all that is left is parsed at once.
    const rows = end < 0 ? undefined : (parse(`[${text.slice(from, end + 1)}]`) as Answer['Results'] | undefined);
    if (!rows) break;
    takeRows(rows);
    from = end + 2;
    await takeBreak();
  }
  const answer = parse(text.slice(0, start) + text.slice(from)) as Answer | null | undefined;
  if (!Array.isArray(answer?.Results)) throw new Error('The answer holds no rows');
  takeRows(answer.Results);
  return answer;
}
