import { useState } from 'react';

import { useAppSelector } from '@/store/store';

import { selectBottlesStatus } from './cellarSelectors';

/** Stays true while an empty collection is refetched, although that counts as loading again. */
export function useAreBottlesLoaded() {
  const areLoaded = useAppSelector(selectBottlesStatus) === 'succeeded';
  const [wereLoaded, setWereLoaded] = useState(areLoaded);
  if (areLoaded && !wereLoaded) setWereLoaded(true);
  return wereLoaded || areLoaded;
}
