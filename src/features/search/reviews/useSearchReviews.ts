import { isEqual } from 'es-toolkit/predicate/isEqual';
import { useEffect, useEffectEvent } from 'react';

import type { WineReview } from '@/api/records/note';
import { SearchTab } from '@/constants/search';
import { fetchSearchReviewsThunk } from '@/store/notes/noteThunks';
import { selectNewestReviews } from '@/store/notes/reviewsSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { usePagedSearch } from '../pages/usePagedSearch';
import { sortReviews } from './sortReviews';

export const getReviewKey = ({ iNote }: WineReview) => iNote;

/** The matching reviews, with later votes, changes and deletions. */
export function useSearchReviews({ query = '' }: { query?: string }) {
  const dispatch = useAppDispatch();
  const { rows, setRows, ...search } = usePagedSearch({
    query,
    tab: SearchTab.REVIEWS,
    getKey: getReviewKey,
    fetchPage: async (offset) => {
      const search = { query: decodeHtmlEntities(query), offset };
      const { rows: found, ...page } = await dispatch(fetchSearchReviewsThunk(search)).unwrap();
      return { ...page, rows: sortReviews(found) };
    },
  });
  const reviews = useAppSelector((state) => selectNewestReviews(state, rows));

  // Copies the changes to `rows`, because lists of other screens may remove these notes from the store.
  const keepChanges = useEffectEvent((newest: WineReview[]) => {
    if (!isEqual(newest, rows)) setRows(newest);
  });
  useEffect(() => keepChanges(reviews), [reviews]);

  return { reviews, ...search };
}
