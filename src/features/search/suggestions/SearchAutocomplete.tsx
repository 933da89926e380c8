import { createSelector } from '@reduxjs/toolkit';
import { useDeferredValue, useEffect, useEffectEvent, useRef } from 'react';
import { Keyboard } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import {
  recentSearchesMatchingSearchQuery,
  selectAutocompleteFailed,
  selectAutocompleteLoading,
  selectAutocompleteResults,
  selectSearchQuery,
  selectSearchRecentSearches,
  selectSearchStatus,
} from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { SearchLoading } from '@/widgets/search/SearchLoading';

import { SearchLanding } from '../landing/SearchLanding';
import { NoResults } from '../NoResults';
import { useGlobalSearchInput } from '../useGlobalSearchInput';
import { NoSuggestions } from './NoSuggestions';
import { RecentSearches } from './RecentSearches';
import { SearchAutocompleteResults } from './SearchAutocompleteResults';

const MIN_QUERY_LENGTH = 2;

const selectTypedSearch = createSelector(
  [
    selectSearchQuery,
    selectSearchStatus,
    selectAutocompleteResults,
    selectAutocompleteLoading,
    selectAutocompleteFailed,
    selectSearchRecentSearches,
    recentSearchesMatchingSearchQuery,
  ],
  (query = '', status, suggestions, isLoading, hasFailed, recentSearches, matches) => ({
    query,
    isSearching: status === 'loading',
    suggestions,
    isLoading,
    hasFailed,
    hasRecentSearches: recentSearches.length > 0,
    matches,
  }),
);

type TypedSearch = ReturnType<typeof selectTypedSearch>;

/** Suggestions while the member types. Deferred, so that a typed letter doesn't wait for them. */
export function SearchAutocomplete() {
  const currentSearch = useDeferredValue<TypedSearch | null>(useAppSelector(selectTypedSearch), null);
  return currentSearch && <Offers currentSearch={currentSearch} />;
}

function Offers({ currentSearch }: { currentSearch: TypedSearch }) {
  const { track } = useMixpanel();
  const { handleGlobalSearchInput } = useGlobalSearchInput();
  const { query, isSearching, suggestions, isLoading, hasFailed, hasRecentSearches, matches } = currentSearch;

  const hasSuggestions = suggestions.length > 0;
  const showsList = hasSuggestions || isLoading || (hasFailed && matches.length > 0);
  const showsNoResults = !isSearching && !showsList && query.length >= MIN_QUERY_LENGTH && !hasFailed;

  const hasReported = useRef(false);
  const report = useEffectEvent(() => {
    hasReported.current = true;
    track(EVENTS.VIEW_SCREEN, {
      category: CATEGORIES.NAVIGATION,
      action: ACTIONS.VIEW,
      screen_name: ROUTES.SEARCH_STACK,
      query,
      results: 0,
      variant: VARIANT.SUGGESTED_SEARCH,
    });
  });
  useEffect(() => {
    if (hasSuggestions) hasReported.current = false;
    else if (showsNoResults && !hasReported.current) report();
  }, [hasSuggestions, showsNoResults]);

  const searchAgain = (name: string, isFromAutocomplete: boolean) => {
    Keyboard.dismiss();
    handleGlobalSearchInput(name, isFromAutocomplete);
    track(EVENTS.SUBMIT_SEARCH, {
      entity: ENTITY.SEARCH,
      action: ACTIONS.SUBMIT,
      category: CATEGORIES.SEARCH,
      screen_name: ROUTES.SEARCH_SCREEN,
      variant: isFromAutocomplete ? VARIANT.SUGGESTED_SEARCH : VARIANT.FREEFORM_TEXT,
      query: name,
      suggestionType: 'recent',
    });
  };

  if (isSearching) return <SearchLoading />;
  if (showsList) {
    return (
      <SearchAutocompleteResults
        onRecentSearchPress={searchAgain}
        query={query}
        recentSearches={matches}
        results={suggestions}
      />
    );
  }
  if (query.length < MIN_QUERY_LENGTH) {
    return hasRecentSearches ? <RecentSearches onItemPress={searchAgain} /> : <SearchLanding />;
  }
  return hasFailed ? <NoSuggestions onSearch={() => handleGlobalSearchInput(query)} /> : <NoResults query={query} />;
}
