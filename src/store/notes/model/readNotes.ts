import type { ReviewComment } from '@/api/records/comment';
import type { NoteSearchResponse, WineReview } from '@/api/records/note';
import { readId, readNumber } from '@/utils/readValue';

type Row = Record<string, unknown>;

/** The rows that have an id, with numbers in all fields that the app compares or counts with. */
function readRows<Answer>(rows: unknown, id: keyof Answer & string, numbers: (keyof Answer & string)[]): Answer[] {
  if (rows === undefined || rows === null) return [];
  if (!Array.isArray(rows)) throw new Error('No list came');
  return rows.flatMap((row: Row | null) => {
    const key = readId(row?.[id]);
    if (!row || !key) return [];
    const told = numbers.filter((name) => name in row).map((name) => [name, readNumber(row[name])]);
    return { ...row, ...Object.fromEntries(told), [id]: key } as Answer;
  });
}

/** The notes of an answer. An odd row costs itself only. */
export const readNotes = (rows: readonly (WineReview | null)[] | null | undefined) =>
  readRows<WineReview>(rows, 'iNote', ['iWine', 'iUser', 'Votes', 'Comments']);

export const readComments = (rows: readonly (ReviewComment | null)[] | null | undefined) =>
  readRows<ReviewComment>(rows, 'iComment', ['iNote', 'iWine', 'iUser']);

/** A search that found nothing says so; an answer without a record isn't one. */
export function readNoteSearch(answer: Partial<NoteSearchResponse> | null | undefined): Partial<NoteSearchResponse> {
  if (!answer || typeof answer !== 'object' || Array.isArray(answer)) throw new Error('No search answer came');
  if (!Array.isArray(answer.Results ?? [])) throw new Error('No list came');
  return answer;
}
