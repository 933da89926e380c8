import { createSelector } from '@reduxjs/toolkit';
import { isEqual } from 'es-toolkit/predicate/isEqual';

import type { AutocompleteSuggestion } from '@/api/records/search';
import type { RootState } from '@/store/store';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { findFamily } from './model/findFamily';
import { capturesAdapter, initialState, resultsAdapter, type SearchFilters, type SearchState } from './searchState';

const select =
  <Field extends keyof SearchState>(field: Field) =>
  ({ search }: Pick<RootState, 'search'>): SearchState[Field] =>
    search[field];

const NO_SUGGESTIONS: AutocompleteSuggestion[] = [];

export const selectSearchStatus = select('status');
export const selectSearchQuery = select('query');
export const selectFailedMethod = select('failedMethod');
/** @public */
export const selectSearchSummary = select('Summary');
export const selectSearchVintage = ({ search }: RootState) => search.Summary?.vintage;
export const selectSearchMethod = select('searchMethod');
export const selectSearchEngine = select('searchEngine');
export const selectSearchRecentSearches = select('recentSearches');
export const selectAutocompleteLoading = select('autocompleteLoading');
export const selectAutocompleteResults = ({ search }: RootState) => search.autocompleteResults ?? NO_SUGGESTIONS;
export const selectAutocompleteFailed = select('autocompleteFailed');
export const selectShowSearchAutocomplete = select('showSearchAutocomplete');
export const selectShowSearchLanding = select('showSearchLanding');
export const selectImageSearchStatus = select('searchImageStatus');
export const selectSearchImageWithNoResults = select('searchImageWithNoResults');
export const selectSearchTabSelected = select('searchTabSelected');
export const selectIsSearchFromAutocomplete = select('isSearchFromAutocomplete');
export const selectIsSearchFromElsewhere = select('isSearchFromElsewhere');
export const selectSearchPressTabEvent = select('tabPressEvent');
export const selectBarcode = select('barcode');
export const selectiCapture = select('iCapture');
export const selectSearchRound = select('searchRound');
export const selectNewestSearch = select('newestSearch');

/** @public */
export const {
  selectAll: selectSearchResults,
  selectIds: selectSearchIds,
  selectById: selectSearchById,
} = resultsAdapter.getSelectors(select('Results'));

export const selectFoundWine = (state: RootState, iWine: number) => findFamily(selectSearchResults(state), iWine);

/** All loaded photos, newest first. */
export const { selectAll: selectLabelSearchData } = capturesAdapter.getSelectors(select('labelCaptures'));

export const selectByiCapture = ({ search }: RootState, iCapture: number | undefined) =>
  iCapture === undefined ? undefined : search.labelCaptures.entities[iCapture];
/** @alias */
export const selectLabelCapture = selectByiCapture;
export const selectLabelCaptureSummary = ({ search }: RootState) => search.labelCaptures.summary;
export const selectLabelSearchStatus = ({ search }: RootState) => search.labelCaptures.status;
/** @public */
export const selectLabelSearchIsLoading = ({ search }: RootState) => search.labelCaptures.status === 'loading';

export const recentSearchesMatchingSearchQuery = createSelector(
  [selectSearchQuery, selectSearchRecentSearches],
  (query, recentSearches) => {
    const text = query?.toLowerCase();
    return text ? recentSearches.filter(({ name }) => decodeHtmlEntities(name).toLowerCase().includes(text)) : [];
  },
);

const selectFilter =
  <Filter extends keyof SearchFilters>(filter: Filter) =>
  ({ search }: RootState) =>
    search.filters[filter];

/** @public */
export const selectSearchFilterParameters = select('filters');
/** @public */
export const selectSearchColorTypeFilter = selectFilter('colorType');
/** @public */
export const selectSearchRegionFilter = selectFilter('region');
/** @public */
export const selectSearchSubRegionFilter = selectFilter('subregion');
/** @public */
export const selectSearchVarietyFilter = selectFilter('variety');
/** @public */
export const selectSearchAppellationFilter = selectFilter('appellation');
/** @public */
export const hasFiltersActive = ({ search }: RootState) => !isEqual(search.filters, initialState.filters);
