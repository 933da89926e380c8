import { createEntityAdapter, createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { LabelCapture, LabelCaptureSummary, LabelSearchResponse } from '@/api/records/labelCapture';
import type { AutocompleteSuggestion, WineSearchResponse, WineSearchResult } from '@/api/records/search';
import { SearchMethod, SearchTab } from '@/constants/search';
import type { Status } from '@/constants/status';
import type { Persistence } from '@/store/persistence/persisted';

import { searchWineThunk } from './searchThunks';

const resultsAdapter = createEntityAdapter({ selectId: ({ iMasterFamily }: WineSearchResult) => iMasterFamily });
const capturesAdapter = createEntityAdapter({
  selectId: ({ iCapture }: LabelCapture) => iCapture,
  sortComparer: (a, b) => Date.parse(b.UploadDate) - Date.parse(a.UploadDate),
});

export type SearchState = {
  filters: Record<string, unknown>;
  status: Status;
  error?: string;
  query?: string;
  Summary?: LabelSearchResponse['summary'];
  Results: ReturnType<typeof resultsAdapter.getInitialState>;
  searchMethod?: SearchMethod;
  recentSearches: { name: string; isFromAutocomplete: boolean }[];
  autocompleteLoading: boolean;
  autocompleteResults: AutocompleteSuggestion[];
  showSearchLanding: boolean;
  showSearchAutocomplete: boolean;
  searchImageStatus: Status;
  searchImageWithNoResults: boolean;
  searchTabSelected: SearchTab;
  isSearchFromAutocomplete: boolean;
  tabPressEvent: boolean;
  barcode?: string;
  iCapture?: number;
  labelCaptures: ReturnType<typeof capturesAdapter.getInitialState> & {
    status: Status;
    error?: string;
    summary?: LabelCaptureSummary;
  };
  searchEngine?: Record<string, string>;
};

const initialState: SearchState = {
  filters: {},
  status: 'idle',
  Results: resultsAdapter.getInitialState(),
  recentSearches: [],
  autocompleteLoading: false,
  autocompleteResults: [],
  showSearchLanding: true,
  showSearchAutocomplete: true,
  searchImageStatus: 'idle',
  searchImageWithNoResults: false,
  searchTabSelected: SearchTab.WINES,
  isSearchFromAutocomplete: false,
  tabPressEvent: false,
  labelCaptures: capturesAdapter.getInitialState({ status: 'idle' }),
};

export const searchSlice = createSlice({
  name: 'search',
  initialState,
  reducers: {
    /** Back to the search without a query; what the member searched for before stays. */
    clearResults: ({ filters, error, recentSearches, autocompleteLoading, showSearchLanding, labelCaptures }) => ({
      ...initialState,
      filters,
      error,
      recentSearches,
      autocompleteLoading,
      showSearchLanding,
      labelCaptures,
    }),
    setSearchQuery(state, { payload }: PayloadAction<string>) {
      state.query = payload;
    },
    setShowSearchLanding(state, { payload }: PayloadAction<boolean>) {
      state.showSearchLanding = payload;
    },
    setShowSearchAutocomplete(state, { payload }: PayloadAction<boolean>) {
      state.showSearchAutocomplete = payload;
    },
    setSearchTab(state, { payload }: PayloadAction<SearchTab>) {
      state.searchTabSelected = payload;
    },
    /** Ends a search by barcode or label photo. */
    resetSearchFlow(state) {
      state.searchImageWithNoResults = false;
      state.iCapture = undefined;
      state.searchMethod = undefined;
      state.barcode = undefined;
      if (state.Summary) state.Summary.vintage = undefined;
    },
    /** Shows among all wines what a barcode found that was scanned in the collection. */
    setSearchFromCollectionBarcodeScan(state, { payload: { Summary, Results } }: PayloadAction<WineSearchResponse>) {
      state.status = 'succeeded';
      state.Summary = Summary;
      state.searchMethod = SearchMethod.UPC;
      resultsAdapter.setAll(state.Results, Results ?? []);
      state.query = Summary.searchTerm;
      state.showSearchAutocomplete = false;
      state.showSearchLanding = false;
    },
    /** The same for a label photo. */
    setSearchFromLabelImageSearch(state, { payload }: PayloadAction<LabelSearchResponse>) {
      state.searchImageStatus = 'succeeded';
      state.autocompleteResults = [];
      state.Summary = payload.summary;
      state.searchImageWithNoResults = !payload.data?.length;
      resultsAdapter.setAll(state.Results, payload.data ?? []);
      state.iCapture = payload.iCapture;
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(searchWineThunk.pending, (state) => {
        state.status = 'loading';
      })
      .addCase(searchWineThunk.rejected, (state, { error }) => {
        state.status = 'failed';
        state.error = error.message;
      })
      .addCase(searchWineThunk.fulfilled, (state, { payload }) => {
        state.showSearchLanding = false;
        state.showSearchAutocomplete = false;
        state.status = 'succeeded';
        state.Summary = payload.Summary;
        state.searchMethod = payload.searchMethod;
        resultsAdapter.setAll(state.Results, payload.Results ?? []);
        if (payload.searchMethod !== SearchMethod.UPC) return;
        state.query = payload.term;
        if (!payload.isTextUPC) state.barcode = payload.term;
      });
  },
});

export const {
  clearResults,
  resetSearchFlow,
  setSearchFromCollectionBarcodeScan,
  setSearchFromLabelImageSearch,
  setSearchQuery,
  setSearchTab,
  setShowSearchAutocomplete,
  setShowSearchLanding,
} = searchSlice.actions;

export const searchPersistence: Persistence<SearchState> = {
  key: 'search',
  blacklist: [
    'filters',
    'query',
    'Results',
    'Summary',
    'status',
    'autocompleteLoading',
    'autocompleteResults',
    'showSearchLanding',
    'showSearchAutocomplete',
    'searchImageStatus',
    'searchImageWithNoResults',
    'labelCaptures',
    'iCapture',
    'barcode',
    'searchTabSelected',
  ],
};
