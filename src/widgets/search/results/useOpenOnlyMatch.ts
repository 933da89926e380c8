import { useEffect, useEffectEvent } from 'react';

import type { WineSearchResult } from '@/api/records/search';
import { runAfterEvent } from '@/navigation/opening/runAfterEvent';
import { getAutoMatchedVintage } from '@/store/search/model/getAutoMatchedVintage';

/** Answers that the member has seen: they open nothing by themselves any more, however often their list is drawn. */
const seen = new WeakSet<object>();

type OnlyMatch = {
  results: readonly WineSearchResult[];
  /** Stays the same object while the results of one search change. */
  answer?: object;
  /** The one that was searched for. */
  vintage?: number;
  isVisible: boolean;
  /** The member is to choose, also where there is nothing else to choose. */
  isChoiceWanted?: boolean;
  open: (iWine: number) => void;
};

/** Opens the vintage that was doubtless meant, once, as soon as the member sees the results. */
export function useOpenOnlyMatch({ results, answer = results, vintage, isVisible, isChoiceWanted, open }: OnlyMatch) {
  const look = useEffectEvent(() => {
    if (seen.has(answer)) return;
    seen.add(answer);
    const match = isChoiceWanted ? undefined : getAutoMatchedVintage({ results, vintage });
    // The results often come into sight because a camera closes.
    if (match) runAfterEvent(() => open(match.iWine));
  });
  useEffect(() => {
    if (isVisible) look();
  }, [isVisible, answer]);
}
