import { useEffect, useEffectEvent } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { SearchMethod, SearchTab } from '@/constants/search';
import {
  selectFailedMethod,
  selectImageSearchStatus,
  selectIsSearchFromAutocomplete,
  selectIsSearchFromElsewhere,
  selectSearchImageWithNoResults,
  selectSearchIds,
  selectSearchPressTabEvent,
  selectSearchQuery,
  selectSearchStatus,
} from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';
import { useSearchWineFiltered } from '@/widgets/search/useSearchWineFiltered';

/** Searches for the text, unless that search has already started elsewhere. */
export function useWineSearch() {
  const { track } = useMixpanel();
  const { searchWineFiltered } = useSearchWineFiltered();
  const query = useAppSelector(selectSearchQuery) ?? '';
  const status = useAppSelector(selectSearchStatus);
  const imageStatus = useAppSelector(selectImageSearchStatus);
  const isLabelUnknown = useAppSelector(selectSearchImageWithNoResults);
  const hasResults = useAppSelector((state) => selectSearchIds(state).length > 0);
  const isFromAutocomplete = useAppSelector(selectIsSearchFromAutocomplete);
  const isFromElsewhere = useAppSelector(selectIsSearchFromElsewhere);
  const isTabPressed = useAppSelector(selectSearchPressTabEvent);
  const failedMethod = useAppSelector(selectFailedMethod);

  // No search for the text has started yet.
  const isWaiting = status === 'idle' && imageStatus === 'idle' && !isLabelUnknown && !!postSanitizeFullText(query);

  const search = useEffectEvent(async () => {
    const found = await searchWineFiltered({
      term: query,
      isFromAutocomplete,
      saveToSearchHistory: !isFromElsewhere,
      shouldSkipAnalytics: isTabPressed,
    });
    if (!isTabPressed) return;
    track(EVENTS.PRESS_TAB, {
      action: ACTIONS.PRESS,
      entity: ENTITY.TAB,
      category: CATEGORIES.SEARCH,
      screen_name: ROUTES.SEARCH_SCREEN,
      label: SearchTab.WINES,
      query,
      results: found ? found.Summary.Count : 0,
    });
  });
  useEffect(() => {
    if (isWaiting) void search();
  }, [isWaiting]);

  const searchAgain = () =>
    void searchWineFiltered({
      term: query,
      isFromAutocomplete: failedMethod === SearchMethod.EXACT,
      method: failedMethod,
    });

  const getState = () => {
    if (isLabelUnknown) return 'empty';
    if (status === 'loading' || imageStatus === 'loading' || isWaiting) return 'loading';
    if (status === 'failed') return 'failed';
    return hasResults ? 'found' : 'empty';
  };
  return { state: getState(), searchAgain };
}
