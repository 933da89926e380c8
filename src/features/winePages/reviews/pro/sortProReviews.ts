import type { ProReview } from '@/api/records/wine';
import type { NotesSortBy } from '@/constants/notes';

type Order = { read: (review: ProReview) => string | number | undefined; isDescending?: boolean };

const readDate = ({ SortDate }: ProReview) => SortDate;
const readScore = ({ ScoreNumeric }: ProReview) => ScoreNumeric;

const orders: Partial<Record<NotesSortBy, Order>> = {
  recentFirst: { read: readDate, isDescending: true },
  recentLast: { read: readDate },
  scoreFirst: { read: readScore, isDescending: true },
  scoreLast: { read: readScore },
};

/**
 * Professional reviews have no comments or votes: sorting by these keeps the order of the record. A review without a
 * date or score counts as the greatest.
 */
export function sortProReviews(reviews: readonly ProReview[], sortBy: NotesSortBy): readonly ProReview[] {
  const order = orders[sortBy];
  if (!order) return reviews;
  const compare = (first: ProReview, second: ProReview) => {
    const [a, b] = [order.read(first), order.read(second)];
    if (a === b) return 0;
    return a === undefined || (b !== undefined && a > b) ? 1 : -1;
  };
  return [...reviews].sort((a, b) => (order.isDescending ? compare(b, a) : compare(a, b)));
}
