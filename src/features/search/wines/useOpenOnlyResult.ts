import type { WineSearchResult } from '@/api/records/search';
import { SearchMethod, SearchTab } from '@/constants/search';
import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import {
  selectSearchIds,
  selectSearchMethod,
  selectSearchTabSelected,
  selectSearchVintage,
} from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { useOpenOnlyMatch } from '@/widgets/search/results/useOpenOnlyMatch';

import { useSearchLabelMapping } from '../callouts/useSearchLabelMapping';

/** Opens the result automatically if it is the only possible match. */
export function useOpenOnlyResult(results: readonly WineSearchResult[], open: (iWine: number) => void) {
  const vintage = useAppSelector(selectSearchVintage);
  const method = useAppSelector(selectSearchMethod);
  const { iMap } = useSearchLabelMapping();
  const isTabCurrent = useAppSelector(selectSearchTabSelected) === SearchTab.WINES;
  const isFocused = useIsScreenFocused();
  useOpenOnlyMatch({
    results,
    response: useAppSelector(selectSearchIds),
    vintage,
    isVisible: isFocused && isTabCurrent,
    // The member is looking for a wine other than the one matched to the photo.
    requiresChoice: iMap !== undefined || method === SearchMethod.UPDATE_LABEL,
    open,
  });
}
