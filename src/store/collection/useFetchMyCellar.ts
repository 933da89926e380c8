import { useState } from 'react';

import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectProfileStatus } from '@/store/members/usersSlice';
import { type AppDispatch, type RootState, useAppDispatch } from '@/store/store';
import { describeFailure } from '@/utils/describeFailure';

import { selectFetchStatus } from './cellarSelectors';
import { fetchBottlesThunk, fetchDrinkabilityThunk } from './cellarThunks';

async function loadCollection(dispatch: AppDispatch, getState: () => RootState) {
  // After a failed start all the member's lists are still to come. They follow the profile, the bottles among them.
  if (selectProfileStatus(getState()) === 'failed') await dispatch(fetchMyProfileThunk());
  const isInFlight = selectFetchStatus(getState()).purchased === 'loading';
  if (!isInFlight) await Promise.all([dispatch(fetchBottlesThunk()), dispatch(fetchDrinkabilityThunk())]);
}

/** Loads the whole collection anew. The promise always resolves: the slices keep what they hold after a failure. */
export function useFetchMyCellar() {
  const dispatch = useAppDispatch();
  const [isRefreshing, setIsRefreshing] = useState(false);

  const refetchMyCellar = async () => {
    setIsRefreshing(true);
    try {
      await dispatch(loadCollection);
    } catch (error) {
      console.error('The collection could not be refetched', describeFailure(error));
    } finally {
      setIsRefreshing(false);
    }
  };

  return { refetchMyCellar, isRefreshing };
}
