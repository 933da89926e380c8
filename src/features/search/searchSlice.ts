import { createEntityAdapter, createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { LabelCapture, LabelCaptureSummary } from '@/api/records/labelCapture';
import type { AutocompleteSuggestion, WineSearchResult, WineSearchSummary } from '@/api/records/search';
import { SearchTab, type SearchMethod } from '@/constants/search';
import type { Status } from '@/constants/status';
import type { Persistence } from '@/store/persisted';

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
  Summary?: WineSearchSummary;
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
  },
});

export const { clearResults, setSearchQuery, setShowSearchLanding } = searchSlice.actions;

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
