import { useEffect, useEffectEvent } from 'react';

import type { WineSearchResult } from '@/api/records/search';
import { SearchMethod, SearchTab } from '@/constants/search';
import { useIsScreenInFront } from '@/navigation/currentRoute/useIsScreenInFront';
import { getAutoMatchedVintage } from '@/store/search/model/getAutoMatchedVintage';
import { selectSearchMethod, selectSearchTabSelected, selectSearchVintage } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { useSearchLabelMapping } from '@/widgets/search/callouts/useSearchLabelMapping';

/** Results that the member has seen: they open nothing by themselves any more, however often their list is drawn. */
const seen = new WeakSet<readonly WineSearchResult[]>();

/** Opens the vintage that was doubtless meant, once, as soon as the member sees the results. */
export function useOpenOnlyResult(results: readonly WineSearchResult[], open: (iWine: number) => void) {
  const vintage = useAppSelector(selectSearchVintage);
  const method = useAppSelector(selectSearchMethod);
  const { iMap } = useSearchLabelMapping();
  const isTabCurrent = useAppSelector(selectSearchTabSelected) === SearchTab.WINES;
  const isInSight = useIsScreenInFront() && isTabCurrent;

  const look = useEffectEvent(() => {
    if (seen.has(results)) return;
    seen.add(results);
    // The member wants another wine than the one that the photo was matched to.
    if (iMap !== undefined || method === SearchMethod.UPDATE_LABEL) return;
    const match = getAutoMatchedVintage({ results, vintage });
    if (match) open(match.iWine);
  });
  useEffect(() => {
    if (isInSight) look();
  }, [isInSight, results]);
}
