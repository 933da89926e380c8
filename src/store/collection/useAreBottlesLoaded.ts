import { useState } from 'react';

import { useAppSelector } from '@/store/store';

import { selectBottlesStatus } from './cellarSelectors';

/** Stays true while an empty collection is loaded again: it goes on counting no bottles. */
export function useAreBottlesLoaded() {
  const areThere = useAppSelector(selectBottlesStatus) === 'succeeded';
  const [isKnown, setIsKnown] = useState(areThere);
  if (areThere && !isKnown) setIsKnown(true);
  return isKnown || areThere;
}
