import { useState } from 'react';

import { useAppDispatch } from '@/store/store';

import { fetchBottlesThunk, fetchDrinkabilityThunk } from './cellarThunks';

/** Loads the whole collection anew. The promise always resolves: the sections keep what they hold after a failure. */
export function useFetchMyCellar() {
  const dispatch = useAppDispatch();
  const [isRefreshing, setIsRefreshing] = useState(false);

  const refetchMyCellar = async () => {
    setIsRefreshing(true);
    await Promise.all([dispatch(fetchBottlesThunk()), dispatch(fetchDrinkabilityThunk())]);
    setIsRefreshing(false);
  };

  return { refetchMyCellar, isRefreshing };
}
