import { uniqBy } from 'es-toolkit/array/uniqBy';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';

import type { WineReview } from '@/api/records/note';
import { FETCH_LIMIT } from '@/constants/search';
import { fetchUserReviewsThunk } from '@/store/notes/noteThunks';
import { selectNewestReviews } from '@/store/notes/reviewsSlice';
import { useAppDispatch, useAppSelector, type RootState } from '@/store/store';
import { compareLaterFirst } from '@/utils/isoDates';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';

type Pages = {
  query: string;
  notes: readonly WineReview[];
  /** Number of rows received, including duplicates and unreadable ones. */
  count: number;
  total: number;
};
type PageRequest = { query: string; offset: number; status: 'loading' | 'succeeded' | 'failed' };

const noNotes: readonly WineReview[] = [];

/**
 * One member's reviews that match the text, newest first. The screen keeps its own pages, because the store contains
 * the notes of many screens, some without their wine.
 */
export function useFetchReviews(userId: number, text: string) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  const query = postSanitizeFullText(text);
  const [pages, setPages] = useState<Pages>();
  const [request, setRequest] = useState<PageRequest>();
  const lastRequest = useRef(0);

  const notes = pages?.query === query ? pages.notes : noNotes;
  const newest = useAppSelector((state) => selectNewestReviews(state, notes));
  const reviews = [...newest].sort((one, other) => compareLaterFirst(one.TastingDate, other.TastingDate));

  const sendRequest = (offset: number) => {
    lastRequest.current += 1;
    const id = lastRequest.current;
    void dispatch(fetchUserReviewsThunk({ userId, limit: FETCH_LIMIT, offset, query })).then((action) => {
      if (id !== lastRequest.current) return;
      const page = fetchUserReviewsThunk.fulfilled.match(action) ? action.payload : undefined;
      setRequest({ query, offset, status: page ? 'succeeded' : 'failed' });
      if (!page) return;
      const { data, count, Summary } = page;
      setPages({
        query,
        notes: uniqBy([...(offset ? newest : []), ...data], ({ iNote }) => iNote),
        count: offset + count,
        // An empty page is the last one, whatever total the service reports.
        total: count ? (Summary?.Rows ?? Infinity) : 0,
      });
    });
  };

  // Loading until there is a response for the current text.
  const status = request?.query === query ? request.status : 'loading';
  const load = useEffectEvent(() => sendRequest(0));
  useEffect(() => load(), [query, userId]);

  const fetchPage = (offset: number) => {
    setRequest({ query, offset, status: 'loading' });
    sendRequest(offset);
  };
  const reload = () => fetchPage(0);
  // The service no longer counts reviews that the member has deleted since.
  const nextOffset = (pages?.count ?? 0) - (notes.length - newest.length);
  return {
    reviews,
    loading: status === 'loading',
    error: status === 'failed',
    reload,
    retry: () => fetchPage(request?.offset ?? 0),
    /** No-op after a failure, until the member retries: a list at its end would retry in a loop. */
    fetchNextReview: () => {
      if (status === 'succeeded' && pages && nextOffset < pages.total) fetchPage(nextOffset);
    },
    /** Refetches if another screen has replaced these notes in the store, because they would no longer update. */
    reloadIfEvicted: () => {
      const stored = getState().reviews.reviews.entities;
      if (reviews.some(({ iNote }) => !stored[iNote])) reload();
    },
  };
}
