import { partition } from 'es-toolkit/array/partition';

import type { WineReview } from '@/api/records/note';
import { compareLaterFirst } from '@/utils/isoDates';

/** Those without a date first, then from the latest tasting to the earliest. */
export function sortReviews(reviews: readonly WineReview[]) {
  const [dated, undated] = partition(reviews, ({ TastingDate }) => !!TastingDate);
  return [...undated, ...dated.sort((a, b) => compareLaterFirst(a.TastingDate, b.TastingDate))];
}
