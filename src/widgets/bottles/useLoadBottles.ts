import { useEffect, useState } from 'react';

import { fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { useAppDispatch } from '@/store/store';

/** Loads the member's bottles of a wine once, as the screen opens. Those held already show meanwhile. */
export function useLoadBottles(wineId: number, isNeeded = true) {
  const dispatch = useAppDispatch();
  const [status, setStatus] = useState<'loading' | 'succeeded' | 'failed'>(isNeeded ? 'loading' : 'succeeded');

  const isLoading = status === 'loading';
  useEffect(() => {
    if (!isLoading) return;
    dispatch(fetchMyBottlesByWineThunk(wineId))
      .unwrap()
      .then(
        (loaded) => setStatus(loaded ? 'succeeded' : 'failed'),
        () => setStatus('failed'),
      );
  }, [dispatch, isLoading, wineId]);

  return { isLoading, hasFailed: status === 'failed', retry: () => setStatus('loading') };
}
