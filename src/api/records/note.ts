import type { ReviewComment } from './comment';
import type { ShortWineIdentity } from './identity';
import type { LabelImage } from './labelImage';

/** A tasting note. Lists over several wines add the wine's identity. */
export type WineReview = Partial<Omit<ShortWineIdentity, 'iWine'>> & {
  iNote: number;
  iWine: number;
  iUser: number;
  /** The author's member name. */
  Name: string;
  ProfilePhotoUrl?: string | null;
  /** 50 to 100. */
  Rating?: number;
  TastingNotes?: string;
  /** "yyyy-MM-dd", on some notes followed by "T00:00:00". */
  TastingDate?: string;
  Defective: boolean;
  AllowComments: boolean;
  AllowVoting?: boolean;
  /** The asking member's own vote. */
  Helpful: boolean;
  Votes: number;
  /** How many there are. */
  Comments: number;
  Locale?: string;
  LabelImages?: Pick<LabelImage, 'FileName'>[];
  /** Only in the search of a member's comments: that member's comments on the note. */
  Comment?: ReviewComment[];
};

/** Answer of GET `/notes/{iNote}`. */
export type WineNoteResponse = {
  Note: WineReview;
  Comments: ReviewComment[];
  Wine: { iWine: number; Wine: string; Vintage: number };
};

/** Answer of the searches for notes and comments. `Rows` counts all matches. */
export type NoteSearchResponse = {
  Results: WineReview[];
  Summary: { Rows: number };
  Username?: string;
};

export type NoteTranslation = {
  detectedLanguage: { language: string; score: number };
  translations: { text: string }[];
};

/** Body of POST `/wines/{iWine}/notes` and PUT `/wines/{iWine}/notes/{iNote}`. */
export type NotePayload = {
  /** 50 to 100. */
  rating?: number | null;
  tastingNotes?: string | null;
  defective: 0 | 1;
  allowComments: 0 | 1;
  tastingDate: string;
};
