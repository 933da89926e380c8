import { useState } from 'react';

import { useAppDispatch } from '@/store/store';
import { describeFailure } from '@/utils/describeFailure';

import { fetchBottlesThunk, fetchDrinkabilityThunk } from './cellarThunks';

/** Loads the whole collection anew. The promise always resolves: the slices keep what they hold after a failure. */
export function useFetchMyCellar() {
  const dispatch = useAppDispatch();
  const [isRefreshing, setIsRefreshing] = useState(false);

  const refetchMyCellar = async () => {
    setIsRefreshing(true);
    try {
      await Promise.all([dispatch(fetchBottlesThunk()), dispatch(fetchDrinkabilityThunk())]);
    } catch (error) {
      console.error('The collection could not be loaded anew', describeFailure(error));
    } finally {
      setIsRefreshing(false);
    }
  };

  return { refetchMyCellar, isRefreshing };
}
