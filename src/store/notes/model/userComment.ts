import { pick } from 'es-toolkit/object/pick';

import type { ReviewComment } from '@/api/records/comment';
import type { WineReview } from '@/api/records/note';

export const SHOWN_FIELDS = [
  'iNote',
  'iWine',
  'Appellation',
  'Color',
  'Comments',
  'Country',
  'LabelImages',
  'Rating',
  'Region',
  'SubRegion',
  'TastingDate',
  'TastingNotes',
  'Varietal',
  'Vintage',
  'Wine',
] as const satisfies (keyof WineReview)[];

/** Fields of the note that are copied into its comments, because lists of comments show both. */
export const getCommentedNote = (note: WineReview) => ({
  ...pick(note, SHOWN_FIELDS),
  TastingNoteAuthor: note.Name,
  TastingNoteUserId: note.iUser,
});

/** A comment with as much of its note as the response contained. */
export type UserComment = ReviewComment &
  Partial<ReturnType<typeof getCommentedNote>> & {
    Votes?: number;
    /** Only on comments that were written on this device. */
    ProfilePhotoThumbnailUrl?: string;
  };
