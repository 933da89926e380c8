import { createEntityAdapter } from '@reduxjs/toolkit';

import type { LabelCapture, LabelSearchResponse } from '@/api/records/labelCapture';
import type { AutocompleteSuggestion, SearchEngineInfo, WineSearchResult } from '@/api/records/search';
import { SearchTab, type SearchMethod } from '@/constants/search';
import type { Status } from '@/constants/status';
import type { Persistence } from '@/store/persistence/persisted';
import { needed, storedRecord, text } from '@/utils/answers/reading';

export const resultsAdapter = createEntityAdapter({
  selectId: ({ iMasterFamily }: WineSearchResult) => iMasterFamily,
});

const uploadTime = ({ UploadDate }: LabelCapture) => Date.parse(UploadDate ?? '') || 0;

/** The newest first. */
export const capturesAdapter = createEntityAdapter({
  selectId: ({ iCapture }: LabelCapture) => iCapture,
  sortComparer: (a, b) => uploadTime(b) - uploadTime(a),
});

export type RecentSearch = {
  /** As it was typed or chosen. */
  name: string;
  /** It was a suggestion, and is searched for as it stands. */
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
  /** Of the search by text or code; that by photo has its own. */
  status: Status;
  error?: string;
  /** How the search that has failed was meant, for another try. */
  failedMethod?: SearchMethod;
  query?: string;
  Summary?: LabelSearchResponse['summary'];
  Results: ReturnType<typeof resultsAdapter.getInitialState>;
  searchMethod?: SearchMethod;
  recentSearches: RecentSearch[];
  autocompleteLoading: boolean;
  autocompleteResults?: AutocompleteSuggestion[];
  /** No answer came for the text: that none are held doesn't mean that there are none. */
  autocompleteFailed: boolean;
  showSearchLanding: boolean;
  /** Suggestions and recent searches show in place of the result tabs. */
  showSearchAutocomplete: boolean;
  searchImageStatus: Status;
  searchImageWithNoResults: boolean;
  searchTabSelected: SearchTab;
  isSearchFromAutocomplete: boolean;
  /** Begun outside of the Search tab: it doesn't count among the recent ones. */
  isSearchFromElsewhere: boolean;
  /** The member pressed a result tab: the tabs report it with what they find. */
  tabPressEvent: boolean;
  /** The scanned code, or the photo, that the wine which is opened next belongs to. */
  barcode?: string;
  iCapture?: number;
  labelCaptures: ReturnType<typeof capturesAdapter.getInitialState> & {
    status: Status;
    error?: string;
    summary?: { Rows: number };
    /** Where the next page begins. */
    nextOffset: number;
  };
  /** Of the suggestions. */
  searchEngine?: SearchEngineInfo;
  /** Counts how often the text was given up for another one, also for the same: the result tabs begin anew with it. */
  searchRound: number;
  /** The search whose answer counts: those of earlier ones come too late. */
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

/** Ends a search by barcode or label photo: the next wine that is opened has nothing to do with it. */
export function endFlow(state: SearchState) {
  state.searchImageWithNoResults = false;
  state.iCapture = undefined;
  state.searchMethod = undefined;
  state.barcode = undefined;
  if (state.Summary) state.Summary.vintage = undefined;
}

export const searchPersistence: Persistence<SearchState> = {
  key: 'search',
  fields: { recentSearches: storedRecord({ name: needed(text) }) },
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
