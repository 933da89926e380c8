import { uniqBy } from 'es-toolkit/array/uniqBy';
import { Keyboard } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import type { AutocompleteSuggestion } from '@/api/records/search';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { selectSearchEngine } from '@/store/search/searchSelectors';
import type { RecentSearch } from '@/store/search/searchState';
import { useAppSelector } from '@/store/store';
import { useTrackSuggestions } from '@/widgets/search/autocomplete/useTrackSuggestions';

import { useGlobalSearchInput } from '../useGlobalSearchInput';
import { SearchTextList } from './SearchTextList';

type SearchAutocompleteResultsProps = {
  query: string;
  recentSearches: RecentSearch[];
  results?: AutocompleteSuggestion[];
  onRecentSearchPress: (name: string, isFromAutocomplete: boolean) => void;
};

/** Recent searches that contain the typed text, then the suggestions of the service. */
export function SearchAutocompleteResults({
  query,
  recentSearches,
  results = [],
  onRecentSearchPress,
}: SearchAutocompleteResultsProps) {
  const { track } = useMixpanel();
  const { handleGlobalSearchInput } = useGlobalSearchInput();
  const searchEngine = useAppSelector(selectSearchEngine);
  const recentNames = new Set(recentSearches.map(({ name }) => name));
  const suggestions = uniqBy(results, ({ label }) => label).filter(({ label }) => !recentNames.has(label));

  useTrackSuggestions(results.length > 0, {
    category: CATEGORIES.SEARCH,
    screen_name: ROUTES.SEARCH_SCREEN,
    query,
    results: results.length,
    variant: VARIANT.SUGGESTED_SEARCH,
  });

  const searchSuggestion = (label: string, index: number) => {
    handleGlobalSearchInput(label, true);
    Keyboard.dismiss();
    track(EVENTS.SUBMIT_SEARCH, {
      entity: ENTITY.SEARCH,
      action: ACTIONS.SUBMIT,
      category: CATEGORIES.SEARCH,
      screen_name: ROUTES.SEARCH_SCREEN,
      variant: VARIANT.SUGGESTED_SEARCH,
      query: label,
      suggestionType: 'autocomplete',
      searchQuery: query,
      rank: recentSearches.length + index + 1,
      searchRank: index + 1,
      numSearchResults: results.length,
      ...searchEngine,
    });
  };

  return (
    <SearchTextList
      texts={[
        ...recentSearches.map(({ name, isFromAutocomplete }) => ({
          text: name,
          isRecentSearch: true,
          search: () => onRecentSearchPress(name, isFromAutocomplete),
        })),
        ...suggestions.map(({ label }, index) => ({ text: label, search: () => searchSuggestion(label, index) })),
      ]}
    />
  );
}
