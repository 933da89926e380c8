import { useCallback } from 'react';

import { useAppDispatch, useAppSelector } from '@/store/store';
import { useLoadOnMount } from '@/store/useLoadOnMount';
import { fetchVintagesThunk } from '@/store/wines/wineThunks';
import { selectVintages } from '@/store/wines/winesSlice';

/**
 * The vintages of a wine. The wine's page has usually loaded them; a screen that is opened by its URL, or that always
 * wants the newest, fetches them itself.
 */
export function useVintages(wineId: number, { shouldAlwaysFetch = false } = {}) {
  const dispatch = useAppDispatch();
  const vintages = useAppSelector((state) => selectVintages(state, wineId));
  const load = useCallback(
    () => dispatch(fetchVintagesThunk(wineId)).then(fetchVintagesThunk.fulfilled.match),
    [dispatch, wineId],
  );
  return { vintages, ...useLoadOnMount(load, shouldAlwaysFetch || !vintages.length) };
}
