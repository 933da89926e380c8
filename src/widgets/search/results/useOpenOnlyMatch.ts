import { useEffect, useEffectEvent } from 'react';

import type { WineSearchResult } from '@/api/records/search';
import { getAutoMatchedVintage } from '@/store/search/model/getAutoMatchedVintage';

/** Results that the member has seen: they open nothing by themselves any more, however often their list is drawn. */
const seen = new WeakSet<readonly WineSearchResult[]>();

type OnlyMatch = {
  results: readonly WineSearchResult[];
  /** The one that was searched for. */
  vintage?: number;
  isInSight: boolean;
  /** The member is to choose, also where there is nothing else to choose. */
  isChoiceWanted?: boolean;
  open: (iWine: number) => void;
};

/** Opens the vintage that was doubtless meant, once, as soon as the member sees the results. */
export function useOpenOnlyMatch({ results, vintage, isInSight, isChoiceWanted, open }: OnlyMatch) {
  const look = useEffectEvent(() => {
    if (seen.has(results)) return;
    seen.add(results);
    const match = isChoiceWanted ? undefined : getAutoMatchedVintage({ results, vintage });
    if (match) open(match.iWine);
  });
  useEffect(() => {
    if (isInSight) look();
  }, [isInSight, results]);
}
