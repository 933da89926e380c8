import { useMemo } from 'react';

import { useAppSelector } from '@/store/store';
import { selectProNotes, selectSortNotesBy } from '@/store/wines/winesSlice';

import { sortProReviews } from './sortProReviews';

/** Professional reviews in the order that the member has chosen for notes. */
export function useSortedProReviews(wineId: number) {
  const reviews = useAppSelector((state) => selectProNotes(state, wineId));
  const sortBy = useAppSelector(selectSortNotesBy);
  return useMemo(() => sortProReviews(reviews, sortBy), [reviews, sortBy]);
}
