import { useState } from 'react';

import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectProfileStatus } from '@/store/members/usersSlice';
import { type AppDispatch, type RootState, useAppDispatch } from '@/store/store';
import { describeError } from '@/utils/describeError';

import { fetchBottlesThunk, fetchDrinkabilityThunk, isLoadingCollection } from './cellarThunks';

async function loadCollection(dispatch: AppDispatch, getState: () => RootState) {
  // The first successful profile request also loads the member's lists, including the bottles.
  if (selectProfileStatus(getState()) === 'failed') await dispatch(fetchMyProfileThunk());
  if (isLoadingCollection(getState())) return;
  await Promise.all([dispatch(fetchBottlesThunk()), dispatch(fetchDrinkabilityThunk())]);
}

/** Refetches the whole collection. The promise always resolves: after a failure the slices keep their data. */
export function useFetchMyCellar() {
  const dispatch = useAppDispatch();
  const [isRefreshing, setIsRefreshing] = useState(false);

  const refetchMyCellar = async () => {
    setIsRefreshing(true);
    try {
      await dispatch(loadCollection);
    } catch (error) {
      console.error('The collection could not be refetched', describeError(error));
    } finally {
      setIsRefreshing(false);
    }
  };

  return { refetchMyCellar, isRefreshing };
}
