import type { SearchEngineInfo } from '@/api/records/search';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, type VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { SearchTab } from '@/constants/search';

type ViewedResults = {
  query: string;
  variant: (typeof VARIANT)[keyof typeof VARIANT];
  numResults: number;
  searchEngine?: SearchEngineInfo;
};

export function useViewSearchResults() {
  const { track } = useMixpanel();

  const trackViewSearchResults = ({ query, variant, numResults, searchEngine }: ViewedResults) =>
    track(EVENTS.VIEW_SEARCH_RESULT, {
      entity: ENTITY.SEARCH,
      category: CATEGORIES.SEARCH,
      action: ACTIONS.VIEW,
      query,
      variant,
      screen_name: ROUTES.SEARCH_SCREEN,
      results: numResults,
      tab: SearchTab.WINES,
      ...searchEngine,
    });
  return { trackViewSearchResults };
}
