import { useState } from 'react';

import { useAppSelector } from '@/store/store';

import { selectBottlesStatus } from './cellarSelectors';

/** Stays true while an empty collection is loaded again: it goes on counting no bottles. */
export function useAreBottlesLoaded() {
  const areLoaded = useAppSelector(selectBottlesStatus) === 'succeeded';
  const [wereLoaded, setWereLoaded] = useState(areLoaded);
  if (areLoaded && !wereLoaded) setWereLoaded(true);
  return wereLoaded || areLoaded;
}
