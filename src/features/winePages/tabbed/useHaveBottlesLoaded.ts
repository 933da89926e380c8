import { useState } from 'react';

import { selectBottlesByWineId, selectBottlesState } from '@/store/collection/bottlesSlice';
import { useAppSelector } from '@/store/store';

/** Whether the member's bottles of the wine have loaded. Stays true while they are refetched. */
export function useHaveBottlesLoaded(iWine: number) {
  const hasBottles = useAppSelector((state) => selectBottlesByWineId(state, iWine).length > 0);
  const status = useAppSelector(selectBottlesState);
  const [hasSeenLoading, setHasSeenLoading] = useState(false);
  const [haveLoaded, setHaveLoaded] = useState(false);

  if (status === 'loading' && !hasSeenLoading) setHasSeenLoading(true);
  if (!haveLoaded && (hasBottles || (hasSeenLoading && status === 'succeeded'))) setHaveLoaded(true);
  return haveLoaded;
}
