import {
  day,
  flag,
  id,
  required,
  number,
  page,
  record,
  rows,
  rowsOrEmpty,
  text,
  type Infer,
} from '@/utils/parsing/schema';

import { comment } from './comment';
import { vintage, wineParts } from './identity';
import { labelImage } from './labelImage';

export const noteFields = record({
  iNote: required(id),
  iWine: id,
  iUser: id,
  /** The author's member name. */
  Name: text,
  ProfilePhotoUrl: text,
  /** 50 to 100. */
  Rating: number,
  TastingNotes: text,
  TastingDate: day,
  Defective: flag,
  AllowComments: flag,
  AllowVoting: flag,
  /** The signed-in member's own vote. */
  Helpful: flag,
  Votes: number,
  Comments: number,
  /** Lists across wines also identify the wine. */
  Wine: text,
  Vintage: vintage,
  ...wineParts,
  Locale: text,
  LabelImages: rows(labelImage),
  /** Only in the search of a member's comments: that member's comments on the note. */
  Comment: rows(comment),
});

export type WineReview = Infer<typeof noteFields>;

/** Fields that the service omits if empty: `undefined` clears them when a response is merged into a cached note. */
const nothingWritten = {
  ProfilePhotoUrl: undefined,
  Rating: undefined,
  TastingNotes: undefined,
  TastingDate: undefined,
};

function note(value: unknown): WineReview | undefined {
  const fields = noteFields(value);
  return fields && { ...nothingWritten, ...fields };
}

const readList = rowsOrEmpty(note);

/** A plain list of notes. `count` includes rows that can't be parsed, since it gives the offset of the next page. */
export function noteList(value: unknown) {
  const notes = readList(value);
  return notes && { rows: notes, count: Array.isArray(value) ? value.length : 0 };
}

const readPage = page(note);
const author = record({ Username: text });

/** Response of the searches for notes and comments. */
export function notePage(value: unknown) {
  const found = readPage(value);
  return found && { ...found, ...author(value) };
}
export type NotePage = Infer<typeof notePage>;

/** Response of GET `/notes/{iNote}`. */
export const noteWithThread = record({
  Note: required(note),
  Comments: required(rowsOrEmpty(comment)),
  Wine: record({ iWine: id, Wine: text, Vintage: vintage }),
});
export type NoteWithThread = Infer<typeof noteWithThread>;

/** Response to a new note or comment. The service doesn't always send the id. */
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
