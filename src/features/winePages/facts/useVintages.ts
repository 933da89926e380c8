import { useCallback, useEffect, useState } from 'react';

import type { Status } from '@/constants/status';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { selectVintages } from '@/store/wines/winesSlice';
import { fetchVintagesThunk } from '@/store/wines/wineThunks';

/**
 * The vintages of a wine, which the page of the wine has loaded. Opened by its address a screen loads them itself, as
 * does one that always wants the newest.
 */
export function useVintages(wineId: number, { shouldAlwaysFetch = false } = {}) {
  const dispatch = useAppDispatch();
  const vintages = useAppSelector((state) => selectVintages(state, wineId));
  // The store's own status is that of the latest request, which may have been for another wine.
  const [status, setStatus] = useState<Status>(vintages.length && !shouldAlwaysFetch ? 'succeeded' : 'loading');

  const isLoading = status === 'loading';
  useEffect(() => {
    if (!isLoading) return;
    let isCurrent = true;
    void dispatch(fetchVintagesThunk(wineId)).then((outcome) => {
      if (isCurrent) setStatus(fetchVintagesThunk.fulfilled.match(outcome) ? 'succeeded' : 'failed');
    });
    return () => {
      isCurrent = false;
    };
  }, [dispatch, isLoading, wineId]);

  const retry = useCallback(() => setStatus('loading'), []);
  return { vintages, isLoading, hasFailed: status === 'failed', retry };
}
