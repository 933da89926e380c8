import type { NoteSearchResponse } from '@/api/records/note';

import { readComments, readNotes } from './readNotes';
import { getCommentedNote, type UserComment } from './userComment';

/** The photo in a row is that of the note's author. */
export const mapSearchCommentsToUserComments = (answer: Partial<NoteSearchResponse>): UserComment[] =>
  readNotes(answer.Results).flatMap((note) =>
    readComments(Array.isArray(note.Comment) ? note.Comment : []).map((comment) => ({
      ...comment,
      ...getCommentedNote(note),
      Votes: note.Votes,
      ProfilePhotoUrl: note.ProfilePhotoUrl,
    })),
  );
