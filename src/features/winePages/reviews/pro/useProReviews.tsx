import { useMemo } from 'react';

import type { ProReview } from '@/api/records/wine';
import { useAppSelector } from '@/store/store';
import { selectProNotes, selectSortNotesBy } from '@/store/wines/winesSlice';

import { useWineIdOfRoute } from '../useWineIdOfRoute';
import { ProReviewCard } from './ProReviewCard';
import { sortProReviews } from './sortProReviews';

const renderItemProTastingNote = ({ item }: { item: ProReview; index: number }) => <ProReviewCard review={item} />;

/** The professional reviews of the screen's wine, in the order that the member has chosen for notes. */
export function useProReviews() {
  const wineId = useWineIdOfRoute();
  const reviews = useAppSelector((state) => selectProNotes(state, wineId));
  const sortBy = useAppSelector(selectSortNotesBy);
  const sortedProReviews = useMemo(() => sortProReviews(reviews, sortBy), [reviews, sortBy]);
  return { sortedProReviews, renderItemProTastingNote };
}
