import type { ReviewComment } from '@/api/records/comment';
import type { WineReview } from '@/api/records/note';

type NoteFields =
  | 'Appellation'
  | 'Color'
  | 'Comments'
  | 'Country'
  | 'LabelImages'
  | 'Rating'
  | 'Region'
  | 'SubRegion'
  | 'TastingDate'
  | 'TastingNotes'
  | 'Varietal'
  | 'Vintage'
  | 'Votes'
  | 'Wine';

/** A comment with as much of the note that it stands under as its source tells. */
export type UserComment = ReviewComment &
  Partial<Pick<WineReview, NoteFields>> & {
    TastingNoteAuthor?: string;
    TastingNoteUserId?: number;
    /** Only on a comment that was written here. */
    ProfilePhotoThumbnailUrl?: string;
  };
