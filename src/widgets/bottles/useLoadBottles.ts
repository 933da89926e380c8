import { useCallback } from 'react';

import { fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { useAppDispatch } from '@/store/store';
import { useLoadOnMount } from '@/store/useLoadOnMount';

/** Fetches the member's bottles of a wine on mount. Cached ones are shown in the meantime. */
export function useLoadBottles(wineId: number, isNeeded = true) {
  const dispatch = useAppDispatch();
  const load = useCallback(
    () => dispatch(fetchMyBottlesByWineThunk(wineId)).then(({ payload }) => Boolean(payload)),
    [dispatch, wineId],
  );
  return useLoadOnMount(load, isNeeded);
}
