import { useEffect, useEffectEvent } from 'react';

import type { WineSearchResult } from '@/api/records/search';
import { getAutoMatchedVintage } from '@/store/search/model/getAutoMatchedVintage';

/** Responses that have already been visible. They no longer open a wine when their list is shown again or remounts. */
const seen = new WeakSet<object>();

type OnlyMatch = {
  results: readonly WineSearchResult[];
  /** Stays the same object while the results of one search change, for example when a vintage is added. */
  response?: object;
  /** The one that was searched for. */
  vintage?: number;
  isVisible: boolean;
  /** Never opens a wine automatically: the member chooses, even from a single match. */
  requiresChoice?: boolean;
  open: (iWine: number) => void;
};

/** Opens an unambiguous match, once, as soon as the results are visible. */
export function useOpenOnlyMatch({ results, response = results, vintage, isVisible, requiresChoice, open }: OnlyMatch) {
  const openMatch = useEffectEvent(() => {
    if (seen.has(response)) return;
    seen.add(response);
    const match = requiresChoice ? undefined : getAutoMatchedVintage({ results, vintage });
    // Deferred: this effect can run while the router is still closing a camera.
    if (match) setTimeout(() => open(match.iWine));
  });
  useEffect(() => {
    if (isVisible) openMatch();
  }, [isVisible, response]);
}
