import { useState } from 'react';

import { selectBottlesByWineId, selectBottlesState } from '@/store/collection/bottlesSlice';
import { useAppSelector } from '@/store/store';

/** True, and from then on for good, once it is known which bottles of the wine the member has. */
export function useHaveBottlesLoaded(iWine: number) {
  const hasBottles = useAppSelector((state) => selectBottlesByWineId(state, iWine).length > 0);
  const status = useAppSelector(selectBottlesState);
  const [hasSeenLoading, setHasSeenLoading] = useState(false);
  const [haveLoaded, setHaveLoaded] = useState(false);

  if (status === 'loading' && !hasSeenLoading) setHasSeenLoading(true);
  if (!haveLoaded && (hasBottles || (hasSeenLoading && status === 'succeeded'))) setHaveLoaded(true);
  return haveLoaded;
}
