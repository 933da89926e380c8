import type { WineReview } from '@/api/records/note';
import type { ProReview } from '@/api/records/wine';
import { compareLaterDayFirst, compareLaterFirst } from '@/utils/isoDates';
import { isScored } from '@/widgets/wine/score/getScoreText';

const SHOWN_REVIEWS = 3;

export const findMostRecent = (notes: readonly WineReview[]): WineReview | undefined =>
  [...notes].sort((a, b) => compareLaterDayFirst(a.TastingDate, b.TastingDate))[0];

/** The newest notes of other members that have a date and a text. */
export function chooseCommunityReviews(notes: readonly WineReview[], myId?: number) {
  return notes
    .filter(({ iUser, TastingDate, TastingNotes }) => iUser !== myId && !!TastingDate && !!TastingNotes?.trim())
    .sort((a, b) => compareLaterFirst(a.TastingDate, b.TastingDate))
    .slice(0, SHOWN_REVIEWS);
}

/** Each critic's latest scored review, the latest first. All reviews without a name count as one critic's. */
export function chooseProReviews(reviews: readonly ProReview[]) {
  const latest = new Map<string, ProReview>();
  for (const review of reviews) {
    const critic = review.Reviewer || '';
    const current = latest.get(critic);
    if (!isScored(review.Score)) continue;
    if (!current || compareLaterFirst(review.SortDate, current.SortDate) < 0) latest.set(critic, review);
  }
  return [...latest.values()].sort((a, b) => compareLaterFirst(a.SortDate, b.SortDate)).slice(0, SHOWN_REVIEWS);
}
