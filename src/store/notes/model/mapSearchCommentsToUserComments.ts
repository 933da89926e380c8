import type { ReviewComment } from '@/api/records/comment';
import type { NoteSearchResponse, WineReview } from '@/api/records/note';

/** A comment with what its list shows of the note that it stands under. */
export type UserComment = Omit<ReviewComment, 'iWine'> &
  Pick<
    WineReview,
    | 'Appellation'
    | 'Color'
    | 'Comments'
    | 'Country'
    | 'iWine'
    | 'LabelImages'
    | 'Rating'
    | 'Region'
    | 'SubRegion'
    | 'TastingDate'
    | 'TastingNotes'
    | 'Varietal'
    | 'Vintage'
    | 'Wine'
    | 'Votes'
  > & { TastingNoteAuthor: string; TastingNoteUserId: number };

export const mapSearchCommentsToUserComments = (answer: Partial<NoteSearchResponse>): UserComment[] =>
  (answer.Results ?? []).flatMap((note) =>
    (note.Comment ?? []).map((comment) => ({
      ...comment,
      Appellation: note.Appellation,
      Color: note.Color,
      Comments: note.Comments,
      Country: note.Country,
      iWine: note.iWine,
      LabelImages: note.LabelImages,
      ProfilePhotoUrl: note.ProfilePhotoUrl,
      Rating: note.Rating,
      Region: note.Region,
      SubRegion: note.SubRegion,
      TastingDate: note.TastingDate,
      TastingNotes: note.TastingNotes,
      Varietal: note.Varietal,
      Vintage: note.Vintage,
      Wine: note.Wine,
      iNote: note.iNote,
      Votes: note.Votes,
      TastingNoteAuthor: note.Name,
      TastingNoteUserId: note.iUser,
    })),
  );
