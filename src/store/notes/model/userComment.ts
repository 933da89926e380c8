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

/** What a comment takes along of the note that it stands under: lists of comments show both. */
export const getCommentedNote = (note: WineReview) => ({
  ...pick(note, SHOWN_FIELDS),
  TastingNoteAuthor: note.Name,
  TastingNoteUserId: note.iUser,
});

/** A comment with as much of its note as its source tells. */
export type UserComment = ReviewComment &
  Partial<ReturnType<typeof getCommentedNote>> & {
    Votes?: number;
    /** Only on a comment that was written here. */
    ProfilePhotoThumbnailUrl?: string;
  };
