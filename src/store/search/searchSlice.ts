import { createSlice, nanoid, type PayloadAction } from '@reduxjs/toolkit';
import { pick } from 'es-toolkit/object/pick';

import type { LabelCapture, LabelSearchResponse } from '@/api/records/labelCapture';
import type {
  AutocompleteSuggestion,
  SearchEngineInfo,
  GroupedWineSearchResponse,
  WineSearchResult,
} from '@/api/records/search';
import { NO_LABEL_MATCH, SearchMethod } from '@/constants/search';

import { recordCapture, reduceCaptures, removeCaptures } from './labelCaptures';
import { findFamily } from './model/findFamily';
import { getLabelImageSearchString, getLabelQuery } from './model/labelText';
import { endFlow, initialState, resultsAdapter, type SearchFilters, type SearchState } from './searchState';
import { searchImageThunk, searchWineThunk } from './searchThunks';

/** Resets the search. Filters, recent searches and photos stay. */
const withoutSearch = (state: SearchState): SearchState => ({
  ...initialState,
  ...pick(state, ['filters', 'error', 'recentSearches', 'showSearchLanding', 'labelCaptures', 'searchRound']),
});

/** Makes this the latest search. Responses to earlier ones become stale, and their loading states are reset. */
function setLatestSearch(state: SearchState, search?: string) {
  state.newestSearch = search;
  if (state.status === 'loading') state.status = 'idle';
  if (state.searchImageStatus === 'loading') state.searchImageStatus = 'idle';
  state.autocompleteLoading = false;
}

const isNewest = ({ newestSearch }: SearchState, { meta }: { meta: { requestId: string } }) =>
  newestSearch === meta.requestId;

const hideStartViews = (state: SearchState) => {
  state.showSearchLanding = false;
  state.showSearchAutocomplete = false;
};

function showLabelSearch(state: SearchState, { iCapture, data, labelSearchTerm, summary }: LabelSearchResponse) {
  hideStartViews(state);
  state.status = 'idle';
  state.searchImageStatus = 'succeeded';
  state.autocompleteResults = [];
  state.Summary = summary;
  state.searchImageWithNoResults = !data?.length;
  resultsAdapter.setAll(state.Results, data ?? []);
  state.iCapture = iCapture;
  if (getLabelImageSearchString(labelSearchTerm)) state.query = getLabelQuery(labelSearchTerm);
}

const set =
  <Field extends keyof SearchState>(field: Field) =>
  (state: SearchState, { payload }: PayloadAction<SearchState[Field]>) => {
    state[field] = payload;
  };

const setFilter =
  <Filter extends keyof SearchFilters>(filter: Filter) =>
  ({ filters }: SearchState, { payload }: PayloadAction<SearchFilters[Filter]>) => {
    filters[filter] = payload;
  };

/** The search in all wines: the state of the Search tab, and label photos. Read it through `searchSelectors`. */
export const searchSlice = createSlice({
  name: 'search',
  initialState,
  reducers: {
    clearResults: withoutSearch,
    /**
     * Starts a search from outside the Search tab, and resets the earlier one. The results screen sends the request: it
     * first looks up a number as a bottle, which may only open while the Search tab is focused.
     */
    restartSearch: (state, { payload: query }: PayloadAction<string>) => ({
      ...withoutSearch(state),
      query,
      showSearchLanding: !query,
      showSearchAutocomplete: !query,
      // Without a text, the search starts on the landing page.
      isSearchFromElsewhere: !!query,
    }),
    /** Resets the text and its results. Keeps the barcode or photo for which the member is looking for the wine. */
    clearSearchInput: (state) => ({
      ...withoutSearch(state),
      ...pick(state, ['iCapture', 'barcode', 'searchEngine', 'searchTabSelected']),
      searchRound: state.searchRound + 1,
    }),
    /** Shows the search as loading immediately: a number is looked up as a bottle before the request is sent. */
    beginSearch: {
      prepare: (query: string) => ({ payload: { query, search: nanoid() } }),
      reducer(state, { payload: { query, search } }: PayloadAction<{ query: string; search: string }>) {
        setLatestSearch(state, search);
        hideStartViews(state);
        state.query = query;
        state.status = 'loading';
      },
    },
    saveSearch(
      state,
      {
        payload: { query, isFromAutocomplete = false },
      }: PayloadAction<{ query: string; isFromAutocomplete?: boolean }>,
    ) {
      const others = state.recentSearches.filter(({ name }) => name !== query);
      state.recentSearches = [{ name: query, isFromAutocomplete }, ...others];
      state.query = query;
      state.autocompleteResults = [];
    },
    setSearchQuery: set('query'),
    setAutocompleteResults(
      state,
      { payload }: PayloadAction<{ data?: AutocompleteSuggestion[]; SearchEngine?: SearchEngineInfo }>,
    ) {
      state.autocompleteResults = payload.data;
      state.searchEngine = payload.SearchEngine;
    },
    setAutocompleteLoading(state, { payload }: PayloadAction<boolean>) {
      state.autocompleteLoading = payload;
      state.autocompleteFailed = false;
    },
    failAutocomplete(state) {
      state.autocompleteLoading = false;
      state.autocompleteFailed = true;
      state.autocompleteResults = [];
    },
    setShowSearchLanding: set('showSearchLanding'),
    setShowSearchAutocomplete: set('showSearchAutocomplete'),
    setSearchTab: set('searchTabSelected'),
    setIsSearchFromAutocomplete: set('isSearchFromAutocomplete'),
    setSearchTabPressEvent: set('tabPressEvent'),
    /** For an earlier photo on which nothing was recognized. */
    setIsSearchImageWithNoResults(state) {
      setLatestSearch(state);
      state.query = '';
      resultsAdapter.removeAll(state.Results);
      state.searchImageWithNoResults = true;
    },
    resetSearchFlow: endFlow,
    /** Continues with an earlier photo, for which the member is looking for the wine. */
    setiCapture(state, { payload: { iCapture, SelectedResult } }: PayloadAction<LabelCapture>) {
      state.iCapture = iCapture;
      // Ends the search by barcode: otherwise the code would be assigned to the wine that is found for the photo.
      state.barcode = undefined;
      state.searchMethod = undefined;
      if (getLabelImageSearchString(SelectedResult) === NO_LABEL_MATCH) return;
      state.showSearchLanding = false;
      state.query = getLabelQuery(SelectedResult);
    },
    resetLabelCaptures: removeCaptures,
    /** For a scanned number without a bottle: the results screen searches for it when it opens. */
    setSearchFromFailedQVBarcodeScan(state, { payload }: PayloadAction<string>) {
      setLatestSearch(state);
      hideStartViews(state);
      state.query = payload;
      state.searchMethod = SearchMethod.UPC;
      resultsAdapter.removeAll(state.Results);
      state.barcode = payload;
    },
    /** Shows the wines found for a barcode that was scanned in the collection. */
    setSearchFromCollectionBarcodeScan(state, { payload }: PayloadAction<GroupedWineSearchResponse>) {
      setLatestSearch(state);
      hideStartViews(state);
      state.status = 'succeeded';
      state.searchImageWithNoResults = false;
      state.Summary = payload.Summary;
      state.searchMethod = SearchMethod.UPC;
      resultsAdapter.setAll(state.Results, payload.Results);
      state.query = payload.Summary.searchTerm;
      state.isSearchFromElsewhere = true;
    },
    /** The same for a label photo. */
    setSearchFromLabelImageSearch(state, { payload }: PayloadAction<LabelSearchResponse>) {
      setLatestSearch(state);
      state.query = undefined;
      state.isSearchFromElsewhere = true;
      showLabelSearch(state, payload);
    },
    /** Adds a new vintage to the wine that has the vintage `of`. */
    addVintageToResults(
      { Results },
      { payload: { of, vintage } }: PayloadAction<{ of: number; vintage: WineSearchResult['Vintages'][number] }>,
    ) {
      const vintages = findFamily(Object.values(Results.entities), of)?.Vintages;
      if (!vintages?.some(({ iWine }) => iWine === vintage.iWine)) vintages?.push(vintage);
    },
    resetFilters(state) {
      state.filters = initialState.filters;
    },
    setWineTypeFilter: setFilter('colorType'),
    setRegionFilter: setFilter('region'),
    setSubRegionFilter: setFilter('subregion'),
    setAppellationFilter: setFilter('appellation'),
    setVarietyFilter: setFilter('variety'),
    setVintageRangeFilter: setFilter('vintageRange'),
    setDrinkWindowFilter: setFilter('drinkWindow'),
    setPriceRangeFilter: setFilter('priceRange'),
  },
  extraReducers: (builder) => {
    builder
      .addCase(searchWineThunk.pending, (state, { meta }) => {
        if (meta.arg.skipGlobalSearchUpdate) return;
        setLatestSearch(state, meta.requestId);
        state.status = 'loading';
        state.searchImageWithNoResults = false;
      })
      .addCase(searchWineThunk.rejected, (state, action) => {
        if (!isNewest(state, action)) return;
        const { method, isTextUPC } = action.meta.arg;
        state.status = 'failed';
        state.error = action.error.message;
        state.failedMethod = isTextUPC ? undefined : method;
      })
      .addCase(searchWineThunk.fulfilled, (state, action) => {
        if (!isNewest(state, action)) return;
        const { Summary, Results, searchMethod, term, isTextUPC } = action.payload;
        hideStartViews(state);
        state.status = 'succeeded';
        state.Summary = Summary;
        state.searchMethod = searchMethod;
        resultsAdapter.setAll(state.Results, Results);
        if (searchMethod !== SearchMethod.UPC) return;
        state.query = term;
        if (!isTextUPC) state.barcode = term;
      })
      .addCase(searchImageThunk.pending, (state, { meta }) => {
        if (meta.arg.skipGlobalSearchUpdate) return;
        setLatestSearch(state, meta.requestId);
        state.query = undefined;
        state.searchImageStatus = 'loading';
      })
      .addCase(searchImageThunk.rejected, (state, action) => {
        if (!isNewest(state, action)) return;
        state.searchImageStatus = 'failed';
        state.searchImageWithNoResults = true;
        state.error = action.error.message;
      })
      .addCase(searchImageThunk.fulfilled, (state, action) => {
        recordCapture(state, action.payload);
        if (isNewest(state, action)) showLabelSearch(state, action.payload);
      });
    reduceCaptures(builder);
  },
});

export const {
  addVintageToResults,
  beginSearch,
  clearResults,
  clearSearchInput,
  failAutocomplete,
  resetLabelCaptures,
  resetSearchFlow,
  saveSearch,
  restartSearch,
  setAutocompleteLoading,
  setAutocompleteResults,
  setIsSearchFromAutocomplete,
  setIsSearchImageWithNoResults,
  setSearchFromCollectionBarcodeScan,
  setSearchFromFailedQVBarcodeScan,
  setSearchFromLabelImageSearch,
  setSearchQuery,
  setSearchTab,
  setSearchTabPressEvent,
  setShowSearchAutocomplete,
  setShowSearchLanding,
  setiCapture,
} = searchSlice.actions;

/** @public */
export const {
  resetFilters,
  setAppellationFilter,
  setDrinkWindowFilter,
  setPriceRangeFilter,
  setRegionFilter,
  setSubRegionFilter,
  setVarietyFilter,
  setVintageRangeFilter,
  setWineTypeFilter,
} = searchSlice.actions;
