import { flag, id, needed, number, page, record, rows, rowsOrNone, text, type Read } from '@/utils/answers/reading';

import { comment } from './comment';
import { vintage, wineParts } from './identity';
import { labelImage } from './labelImage';

export const noteFields = record({
  iNote: needed(id),
  iWine: id,
  iUser: id,
  /** The author's member name. */
  Name: text,
  ProfilePhotoUrl: text,
  /** 50 to 100. */
  Rating: number,
  TastingNotes: text,
  /** "yyyy-MM-dd", on some notes followed by "T00:00:00". */
  TastingDate: text,
  Defective: flag,
  AllowComments: flag,
  AllowVoting: flag,
  /** The asking member's own vote. */
  Helpful: flag,
  Votes: number,
  /** How many there are. */
  Comments: number,
  /** Lists over several wines add the wine's identity. */
  Wine: text,
  Vintage: vintage,
  ...wineParts,
  Locale: text,
  LabelImages: rows(labelImage),
  /** Only in the search of a member's comments: that member's comments on the note. */
  Comment: rows(comment),
});

export type WineReview = Read<typeof noteFields>;

/** What is left out when there is none: a held note, on which an answer is laid, has to lose it too. */
const nothingWritten = {
  ProfilePhotoUrl: undefined,
  Rating: undefined,
  TastingNotes: undefined,
  TastingDate: undefined,
};

/** A tasting note. */
function note(value: unknown): WineReview | undefined {
  const fields = noteFields(value);
  return fields && { ...nothingWritten, ...fields };
}

const readList = rowsOrNone(note);

/** A bare list of notes. Whoever asks for the next page counts the rows that can't be read, too. */
export function noteList(value: unknown) {
  const notes = readList(value);
  return notes && { rows: notes, count: Array.isArray(value) ? value.length : 0 };
}

const readPage = page(note);
const author = record({ Username: text });

/** Answer of the searches for notes and comments. */
export function notePage(value: unknown) {
  const found = readPage(value);
  return found && { ...found, ...author(value) };
}
export type NotePage = Read<typeof notePage>;

/** Answer of GET `/notes/{iNote}`. */
export const noteWithThread = record({
  Note: needed(note),
  Comments: needed(rowsOrNone(comment)),
  Wine: record({ iWine: id, Wine: text, Vintage: vintage }),
});
export type NoteWithThread = Read<typeof noteWithThread>;

/** A new note or comment. What the service keeps to itself has no id here. */
export const addedNote = record({ data: record({ note: record({ iNote: id }) }) });
export const addedComment = record({ data: record({ comment: record({ iComment: id }) }) });

export const noteTranslations = rows(
  record({
    detectedLanguage: record({ language: text, score: number }),
    translations: rows(record({ text })),
  }),
);

/** Body of POST `/wines/{iWine}/notes` and PUT `/wines/{iWine}/notes/{iNote}`. */
export type NotePayload = {
  /** 50 to 100. */
  rating?: number | null;
  tastingNotes?: string | null;
  defective: 0 | 1;
  allowComments: 0 | 1;
  tastingDate: string;
};
