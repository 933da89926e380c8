import { useEffect, useEffectEvent } from 'react';

import { FETCH_LIMIT } from '@/constants/search';
import { selectLabelSearchData, selectLabelSearchStatus } from '@/store/search/searchSelectors';
import { fetchSearchLabelsThunk } from '@/store/search/searchThunks';
import { useAppDispatch, useAppSelector, type AppDispatch, type RootState } from '@/store/store';

/** The member's past label searches. The landing page of the search prefetches the first of them. */
export function useLabelSearches() {
  const dispatch = useAppDispatch();
  const captures = useAppSelector(selectLabelSearchData);
  const status = useAppSelector(selectLabelSearchStatus);

  const fetchNextPage = () =>
    // Reads the current state: a list calls this again before it re-renders.
    dispatch((_: AppDispatch, getState: () => RootState) => {
      const { nextOffset, status: current } = getState().search.labelCaptures;
      if (current !== 'loading') void dispatch(fetchSearchLabelsThunk({ offset: nextOffset, limit: FETCH_LIMIT }));
    });

  /** No-op after a failure, until the member retries: a list at its end would retry in a loop. */
  const onEndReached = () =>
    dispatch((_: AppDispatch, getState: () => RootState) => {
      const { nextOffset, status: current, summary } = getState().search.labelCaptures;
      if (current === 'succeeded' && nextOffset < (summary?.Rows ?? 0)) fetchNextPage();
    });

  const begin = useEffectEvent(() => {
    if (status !== 'succeeded') fetchNextPage();
  });
  // For a screen that was opened by its URL, or after the prefetch has failed.
  useEffect(() => begin(), []);

  return { captures, status, fetchNextPage, onEndReached };
}
