import type { WineReview } from '@/api/records/note';

import { getCommentedNote, type UserComment } from './userComment';

/** Rows show the photo of the note's author, not of the commenter. */
export const mapSearchCommentsToUserComments = (notes: readonly WineReview[]): UserComment[] =>
  notes.flatMap((note) =>
    (note.Comment ?? []).map((comment) => ({
      ...comment,
      ...getCommentedNote(note),
      Votes: note.Votes,
      ProfilePhotoUrl: note.ProfilePhotoUrl,
    })),
  );
