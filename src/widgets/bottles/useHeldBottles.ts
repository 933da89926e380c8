import { useEffect, useState } from 'react';

import { selectBottlesByIds } from '@/store/collection/bottlesSlice';
import { fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { useAppDispatch, useAppSelector } from '@/store/store';

type HeldBottles = { wineId: number; bottleIds: readonly number[] };

/**
 * Some of the member's bottles of one wine. When the screen opens without the records of all, as after a reload, those
 * of the wine are loaded first.
 */
export function useHeldBottles({ wineId, bottleIds }: HeldBottles) {
  const dispatch = useAppDispatch();
  const bottles = useAppSelector((state) => selectBottlesByIds(state, bottleIds));
  const [status, setStatus] = useState<'loading' | 'succeeded' | 'failed'>(
    bottles.length < bottleIds.length ? 'loading' : 'succeeded',
  );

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

  return { bottles, isLoading, hasFailed: status === 'failed', retry: () => setStatus('loading') };
}
