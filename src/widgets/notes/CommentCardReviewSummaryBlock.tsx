import type { WineReview } from '@/api/records/note';
import { ReviewCard } from '@/widgets/wine/socialCards/ReviewCard';

/** A tasting note, with its fields named as in `CommentCard`. */
export type CommentedReview = {
  review?: string;
  reviewDate?: string;
  reviewAuthor?: string;
  reviewRating?: number;
  reviewUserId?: number;
  isReviewAuthor?: boolean;
  wine?: string;
  vintage?: number;
  appellation?: string;
  color?: string;
  country?: string;
  region?: string;
  subRegion?: string;
  varietal?: string;
  labelImages?: WineReview['LabelImages'];
};

type CommentCardReviewSummaryBlockProps = CommentedReview & {
  noteId: number;
  wineId: number;
  /** Of the note's author. */
  profilePhotoUrl?: string | null;
};

/** The tasting note of a comment, without actions. */
export function CommentCardReviewSummaryBlock({
  noteId,
  wineId,
  profilePhotoUrl,
  isReviewAuthor = false,
  labelImages = [],
  ...fields
}: CommentCardReviewSummaryBlockProps) {
  const note = {
    iNote: noteId,
    iWine: wineId,
    iUser: fields.reviewUserId,
    Name: fields.reviewAuthor ?? '',
    ProfilePhotoUrl: profilePhotoUrl,
    Rating: fields.reviewRating,
    TastingDate: fields.reviewDate,
    TastingNotes: fields.review,
    LabelImages: labelImages,
    Wine: fields.wine,
    Vintage: fields.vintage,
    Appellation: fields.appellation,
    Color: fields.color,
    Country: fields.country,
    Region: fields.region,
    SubRegion: fields.subRegion,
    Varietal: fields.varietal,
  } as WineReview;
  return <ReviewCard disableActionMenu disableFooterActions isAuthor={isReviewAuthor} note={note} wineId={wineId} />;
}
