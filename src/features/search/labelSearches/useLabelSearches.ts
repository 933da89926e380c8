import { useEffect, useEffectEvent } from 'react';

import { FETCH_LIMIT } from '@/constants/search';
import { selectLabelSearchData, selectLabelSearchStatus } from '@/store/search/searchSelectors';
import { fetchSearchLabelsThunk } from '@/store/search/searchThunks';
import { useAppDispatch, useAppSelector, type AppDispatch, type RootState } from '@/store/store';

/** The label photos that the member has searched with. The start page of the search has asked for the first of them. */
export function useLabelSearches() {
  const dispatch = useAppDispatch();
  const captures = useAppSelector(selectLabelSearchData);
  const status = useAppSelector(selectLabelSearchStatus);

  const fetchNextPage = () =>
    // Read now: a list asks again before it is drawn anew.
    dispatch((_: AppDispatch, getState: () => RootState) => {
      const { nextOffset, status: current } = getState().search.labelCaptures;
      if (current !== 'loading') void dispatch(fetchSearchLabelsThunk({ offset: nextOffset, limit: FETCH_LIMIT }));
    });

  /** After a failure only the member asks again: a list at its end would do so without pause. */
  const onEndReached = () =>
    dispatch((_: AppDispatch, getState: () => RootState) => {
      const { nextOffset, status: current, summary } = getState().search.labelCaptures;
      if (current === 'succeeded' && nextOffset < (summary?.Rows ?? 0)) fetchNextPage();
    });

  const begin = useEffectEvent(() => {
    if (status === 'idle') fetchNextPage();
  });
  // For a screen that was opened by its address.
  useEffect(() => begin(), []);

  return { captures, status, fetchNextPage, onEndReached };
}
