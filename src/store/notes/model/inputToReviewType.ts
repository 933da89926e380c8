import type { LabelImage } from '@/api/records/labelImage';
import type { NotePayload, WineReview } from '@/api/records/note';

type NoteInput = NotePayload & {
  wineId: number;
  noteId: number;
  userId: number;
  name: string;
  profilePhotoUrl?: string | null;
  allowVoting?: boolean;
  helpful?: boolean;
  votes?: number;
  comments?: number;
  labelImages?: Pick<LabelImage, 'FileName'>[];
};

/** The note as the service will return it, built from what the member sent. */
export const inputToReviewType = (input: NoteInput): WineReview => ({
  iNote: input.noteId,
  iWine: input.wineId,
  AllowComments: Boolean(input.allowComments),
  AllowVoting: input.allowVoting ?? true,
  Comments: input.comments ?? 0,
  Defective: Boolean(input.defective),
  Helpful: input.helpful ?? false,
  iUser: input.userId,
  LabelImages: input.labelImages ?? [],
  Name: input.name,
  ProfilePhotoUrl: input.profilePhotoUrl ?? undefined,
  Rating: input.rating ?? undefined,
  TastingDate: input.tastingDate,
  TastingNotes: input.tastingNotes ?? undefined,
  Votes: input.votes ?? 0,
});
