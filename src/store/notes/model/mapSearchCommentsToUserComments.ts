import type { WineReview } from '@/api/records/note';

import { getCommentedNote, type UserComment } from './userComment';

/** The photo in a row is that of the note's author. */
export const mapSearchCommentsToUserComments = (notes: readonly WineReview[]): UserComment[] =>
  notes.flatMap((note) =>
    (note.Comment ?? []).map((comment) => ({
      ...comment,
      ...getCommentedNote(note),
      Votes: note.Votes,
      ProfilePhotoUrl: note.ProfilePhotoUrl,
    })),
  );
