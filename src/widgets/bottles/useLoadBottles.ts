import { useCallback } from 'react';

import { fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { useAppDispatch } from '@/store/store';
import { useLoadOnMount } from '@/store/useLoadOnMount';

/** Loads the member's bottles of a wine once, as the screen opens. Those held already show meanwhile. */
export function useLoadBottles(wineId: number, isNeeded = true) {
  const dispatch = useAppDispatch();
  const load = useCallback(
    () => dispatch(fetchMyBottlesByWineThunk(wineId)).then(({ payload }) => Boolean(payload)),
    [dispatch, wineId],
  );
  return useLoadOnMount(load, isNeeded);
}
