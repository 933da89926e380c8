import { createEntityAdapter } from '@reduxjs/toolkit';

import type { LabelCapture, LabelSearchResponse } from '@/api/records/labelCapture';
import type { AutocompleteSuggestion, SearchEngineInfo, WineSearchResult } from '@/api/records/search';
import { SearchTab, type SearchMethod } from '@/constants/search';
import type { Status } from '@/constants/status';
import type { Persistence } from '@/store/persistence/persisted';
import { required, storedRecord, text } from '@/utils/parsing/schema';

export const resultsAdapter = createEntityAdapter({
  selectId: ({ iMasterFamily }: WineSearchResult) => iMasterFamily,
});

const uploadTime = ({ UploadDate }: LabelCapture) => Date.parse(UploadDate ?? '') || 0;

export const capturesAdapter = createEntityAdapter({
  selectId: ({ iCapture }: LabelCapture) => iCapture,
  sortComparer: (a, b) => uploadTime(b) - uploadTime(a),
});

export type RecentSearch = {
  /** As it was typed or chosen. */
  name: string;
  /** A selected suggestion, which is searched verbatim. */
  isFromAutocomplete: boolean;
};

export type SearchFilters = {
  vintageRange: number[];
  priceRange: number[];
  drinkWindow: number[];
  colorType?: string;
  variety?: string;
  country?: string;
  region?: string;
  subregion?: string;
  appellation?: string;
  color?: string;
  limit?: number;
};

export type SearchState = {
  filters: SearchFilters;
  /** Of the search by text or code. The search by photo has its own. */
  status: Status;
  error?: string;
  /** Method of the failed search, for a retry. */
  failedMethod?: SearchMethod;
  query?: string;
  Summary?: LabelSearchResponse['summary'];
  Results: ReturnType<typeof resultsAdapter.getInitialState>;
  searchMethod?: SearchMethod;
  recentSearches: RecentSearch[];
  autocompleteLoading: boolean;
  autocompleteResults?: AutocompleteSuggestion[];
  /** The request for suggestions failed: an empty list doesn't mean that there are none. */
  autocompleteFailed: boolean;
  showSearchLanding: boolean;
  /** Suggestions and recent searches show instead of the result tabs. */
  showSearchAutocomplete: boolean;
  searchImageStatus: Status;
  searchImageWithNoResults: boolean;
  searchTabSelected: SearchTab;
  isSearchFromAutocomplete: boolean;
  /** Started outside the Search tab: not saved in the recent searches, and Android's back key returns there. */
  isSearchFromElsewhere: boolean;
  /** The member pressed a result tab, which is reported together with the number of results. */
  tabPressEvent: boolean;
  /** The barcode, or the photo, for which the member is looking for the wine. */
  barcode?: string;
  iCapture?: number;
  labelCaptures: ReturnType<typeof capturesAdapter.getInitialState> & {
    status: Status;
    error?: string;
    summary?: { Rows: number };
    nextOffset: number;
  };
  /** The engine that returned the suggestions, for analytics. */
  searchEngine?: SearchEngineInfo;
  /** Incremented when the text is reset, so that the result tabs remount even for the same text. */
  searchRound: number;
  /** The latest search. Responses to earlier ones are stale. */
  newestSearch?: string;
};

export const initialState: SearchState = {
  filters: { vintageRange: [], priceRange: [], drinkWindow: [] },
  status: 'idle',
  Results: resultsAdapter.getInitialState(),
  recentSearches: [],
  autocompleteLoading: false,
  autocompleteResults: [],
  autocompleteFailed: false,
  showSearchLanding: true,
  showSearchAutocomplete: true,
  searchImageStatus: 'idle',
  searchImageWithNoResults: false,
  searchTabSelected: SearchTab.WINES,
  isSearchFromAutocomplete: false,
  isSearchFromElsewhere: false,
  tabPressEvent: false,
  labelCaptures: capturesAdapter.getInitialState({ status: 'idle', nextOffset: 0 }),
  searchRound: 0,
};

/** Ends a search by barcode or label photo: the next opened wine is no longer offered as its match. */
export function endFlow(state: SearchState) {
  state.searchImageWithNoResults = false;
  state.iCapture = undefined;
  state.searchMethod = undefined;
  state.barcode = undefined;
  if (state.Summary) state.Summary.vintage = undefined;
}

export const searchPersistence: Persistence<SearchState> = {
  key: 'search',
  fields: { recentSearches: storedRecord({ name: required(text) }) },
  blacklist: [
    'filters',
    'query',
    'Results',
    'Summary',
    'status',
    'searchMethod',
    'failedMethod',
    'autocompleteLoading',
    'autocompleteResults',
    'autocompleteFailed',
    'showSearchLanding',
    'showSearchAutocomplete',
    'searchImageStatus',
    'searchImageWithNoResults',
    'labelCaptures',
    'iCapture',
    'barcode',
    'searchTabSelected',
    'isSearchFromElsewhere',
    'searchRound',
    'newestSearch',
  ],
};
