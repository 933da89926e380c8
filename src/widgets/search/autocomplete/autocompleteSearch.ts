import { uniqBy } from 'es-toolkit/array/uniqBy';
import type { Dispatch } from 'react';

import type {
  AutocompleteSuggestion,
  GroupedWineSearchResponse,
  WineSearchResult,
  WineSearchSummary,
} from '@/api/records/search';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';

export type AutocompleteSearchState = {
  query: string;
  loadingAutocomplete: boolean;
  loading: boolean;
  /** Suggestions or results failed to load: empty lists don't mean that there are none. */
  hasFailed: boolean;
  suggestions: AutocompleteSuggestion[];
  results: WineSearchResult[];
  resultsSummary?: WineSearchSummary;
  /** The member has searched for the text, not just typed it. */
  displaySearchResults: boolean;
};

const ESearchActions = {
  UpdateQuery: 0,
  SetLoading: 1,
  SetSuggestions: 2,
  ClearQuery: 3,
  SetSearchResults: 4,
  SetFailed: 5,
} as const;

type SearchAction =
  | { type: typeof ESearchActions.UpdateQuery; payload: string }
  | { type: typeof ESearchActions.SetLoading; payload: boolean }
  | { type: typeof ESearchActions.SetSuggestions; payload?: AutocompleteSuggestion[] }
  | { type: typeof ESearchActions.ClearQuery }
  | { type: typeof ESearchActions.SetSearchResults; payload: GroupedWineSearchResponse }
  | { type: typeof ESearchActions.SetFailed };

type SearchDispatch = Dispatch<SearchAction>;

const NO_RESULTS = { results: [], resultsSummary: undefined };

/**
 * Resets the results and status of the previous text. Its suggestions stay until new ones load; none load for a text
 * that is too short.
 */
const startQuery = (query: string) => ({
  ...NO_RESULTS,
  query,
  loadingAutocomplete: !!postSanitizeFullText(query),
  loading: false,
  hasFailed: false,
  displaySearchResults: false,
});

export const createSearchState = (query: string): AutocompleteSearchState => ({
  ...startQuery(query),
  suggestions: [],
});

export function autocompleteSearchReducer(
  state: AutocompleteSearchState,
  action: SearchAction,
): AutocompleteSearchState {
  switch (action.type) {
    case ESearchActions.UpdateQuery:
      return { ...state, ...startQuery(action.payload) };
    case ESearchActions.SetLoading:
      return {
        ...state,
        ...NO_RESULTS,
        hasFailed: false,
        loading: action.payload,
        displaySearchResults: action.payload || state.displaySearchResults,
      };
    case ESearchActions.SetSuggestions:
      return { ...state, loadingAutocomplete: false, suggestions: uniqBy(action.payload ?? [], ({ label }) => label) };
    case ESearchActions.ClearQuery:
      return createSearchState('');
    case ESearchActions.SetSearchResults: {
      const { Results, Summary } = action.payload;
      return { ...state, loading: false, loadingAutocomplete: false, results: Results, resultsSummary: Summary };
    }
    case ESearchActions.SetFailed:
      return { ...state, loading: false, loadingAutocomplete: false, hasFailed: true, suggestions: [] };
    default:
      return state;
  }
}

export const updateQuery = (dispatch: SearchDispatch, payload: string) =>
  dispatch({ type: ESearchActions.UpdateQuery, payload });
export const updateSuggestions = (dispatch: SearchDispatch, payload?: AutocompleteSuggestion[]) =>
  dispatch({ type: ESearchActions.SetSuggestions, payload });
export const setLoading = (dispatch: SearchDispatch, payload: boolean) =>
  dispatch({ type: ESearchActions.SetLoading, payload });
export const clearQuery = (dispatch: SearchDispatch) => dispatch({ type: ESearchActions.ClearQuery });
export const setSearchResults = (dispatch: SearchDispatch, payload: GroupedWineSearchResponse) =>
  dispatch({ type: ESearchActions.SetSearchResults, payload });
export const setFailed = (dispatch: SearchDispatch) => dispatch({ type: ESearchActions.SetFailed });
