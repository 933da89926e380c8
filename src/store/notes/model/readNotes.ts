import type { ReviewComment } from '@/api/records/comment';
import type { WineReview } from '@/api/records/note';
import { identityFields } from '@/store/wines/model/identityFields';
import { readFields, readId, readNumber, readText } from '@/utils/answers/readValue';

type FieldReaders<Answer> = Partial<Record<keyof Answer, (value: unknown) => unknown>>;

/** The rows that have an id, with numbers and texts in the fields that the app compares, counts with or shows. */
function readRows<Answer extends object>(rows: unknown, id: keyof Answer, fields: FieldReaders<Answer>): Answer[] {
  if (rows === undefined || rows === null) return [];
  if (!Array.isArray(rows)) throw new Error('No list came');
  return rows.flatMap((row: Answer | null) => {
    const key = readId(row?.[id]);
    return row && key ? [{ ...readFields(row, fields), [id]: key }] : [];
  });
}

/** The notes of an answer. An odd row costs itself only. */
export const readNotes = (rows: readonly (WineReview | null)[] | null | undefined) =>
  readRows<WineReview>(rows, 'iNote', {
    ...identityFields,
    iUser: readNumber,
    Votes: readNumber,
    Comments: readNumber,
    Rating: readNumber,
    Name: readText,
    ProfilePhotoUrl: readText,
    TastingNotes: readText,
    TastingDate: readText,
  });

export const readComments = (rows: readonly (ReviewComment | null)[] | null | undefined) =>
  readRows<ReviewComment>(rows, 'iComment', {
    iNote: readNumber,
    iWine: readNumber,
    iUser: readNumber,
    Name: readText,
    ProfilePhotoUrl: readText,
    Comment: readText,
  });
