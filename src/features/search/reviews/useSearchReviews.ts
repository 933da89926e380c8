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

/** The reviews that have to do with the text, with the votes, changes and deletions that followed. */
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

  // Lists of other screens drive these notes out of the store, and with them what has become of them.
  const keepChanges = useEffectEvent((newest: WineReview[]) => {
    if (!isEqual(newest, rows)) setRows(newest);
  });
  useEffect(() => keepChanges(reviews), [reviews]);

  return { reviews, ...search };
}
