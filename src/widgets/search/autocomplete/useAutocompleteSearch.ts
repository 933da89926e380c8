import { useEffect, useEffectEvent, useReducer, useRef } from 'react';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { searchWine } from '@/api/autocomplete';
import type { AutocompleteSuggestion, GroupedWineSearchResponse } from '@/api/records/search';
import { searchWineGrouped } from '@/api/wineSearch';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { SearchMethod, SUGGESTIONS_DELAY_MS } from '@/constants/search';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';

import * as search from './autocompleteSearch';
import { useTrackSuggestions } from './useTrackSuggestions';

type AutocompleteSearch = {
  initialQuery?: string;
  /** How `initialQuery` was found. Its suggestions only load for "exact": a camera's result comes with its wines. */
  initialMethod?: string;
  analyticsMeta?: AnalyticsMeta;
};

/** The search of a single screen, which doesn't affect the Search tab. */
export function useAutocompleteSearch({ initialQuery = '', initialMethod, analyticsMeta }: AutocompleteSearch = {}) {
  const [state, dispatch] = useReducer(search.autocompleteSearchReducer, initialQuery, search.createSearchState);
  const { track } = useMixpanel();
  const screen_name = useAppPathName();
  const base = { category: CATEGORIES.SEARCH, screen_name, ...analyticsMeta };

  // Counts the member's actions here. Responses to earlier ones are stale and ignored.
  const actionCount = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const startAction = () => {
    clearTimeout(timer.current);
    actionCount.current += 1;
    const action = actionCount.current;
    return () => action === actionCount.current;
  };

  const suggest = async (text: string, isCurrent: () => boolean) => {
    const result = await searchWine(text);
    if (!isCurrent()) return;
    if (!result || result.isUnreadable) return search.setFailed(dispatch);
    if (!result.data.length) {
      const entity = ENTITY.SEARCH_SUGGESTIONS;
      track(EVENTS.VIEW_SEARCH_SUGGESTIONS, { ...base, entity, action: ACTIONS.VIEW, query: text, results: 0 });
    }
    search.updateSuggestions(dispatch, result.data);
  };

  const searchWines = async (text: string, method?: typeof SearchMethod.EXACT) => {
    const isCurrent = startAction();
    if (!text) return;
    search.setLoading(dispatch, true);
    const term = method ? text : postSanitizeFullText(text);
    const nothing: GroupedWineSearchResponse = { Results: [], Summary: { Count: 0, searchTerm: term } };
    try {
      const response = term ? await searchWineGrouped({ term, method }) : undefined;
      if (!isCurrent()) return;
      track(EVENTS.VIEW_SEARCH_RESULTS, {
        ...base,
        action: ACTIONS.VIEW,
        query: term,
        variant: method ? VARIANT.SUGGESTED_SEARCH : VARIANT.FREEFORM_TEXT,
        results: response?.Summary.Count,
        ...response?.Summary.SearchEngine,
      });
      search.setSearchResults(dispatch, response?.Results.length ? response : nothing);
    } catch {
      if (isCurrent()) search.setFailed(dispatch);
    }
  };

  const onChange = (text: string) => {
    const isCurrent = startAction();
    search.updateQuery(dispatch, text);
    if (postSanitizeFullText(text))
      timer.current = setTimeout(() => void suggest(text, isCurrent), SUGGESTIONS_DELAY_MS);
  };

  const onClear = () => {
    startAction();
    track(EVENTS.PRESS_CLEAR_SEARCH, {
      ...base,
      entity: ENTITY.BUTTON,
      action: ACTIONS.PRESS,
      label: state.query,
      type: 'clear search text',
    });
    search.clearQuery(dispatch);
  };

  const onSelectSuggestion = ({ label }: AutocompleteSuggestion) => {
    track(EVENTS.PRESS_SUGGESTED_SEARCH_RESULT, { ...base, entity: ENTITY.ROW, action: ACTIONS.PRESS, label });
    search.updateQuery(dispatch, label);
    void searchWines(label, SearchMethod.EXACT);
  };

  const onSubmit = (text: string) => {
    track(EVENTS.SUBMIT_SEARCH, {
      ...base,
      entity: ENTITY.SEARCH,
      action: ACTIONS.SUBMIT,
      variant: VARIANT.FREEFORM_TEXT,
      query: text,
    });
    void searchWines(text);
  };

  /**
   * After a failure. Not tracked as submitted, because it also runs when the device is online again. A text that was only
   * typed gets its suggestions: the only match of a search would open.
   */
  const searchAgain = () => (state.displaySearchResults ? void searchWines(state.query) : onChange(state.query));

  /** Shows results from another screen, such as the camera. */
  const imperitivelySetState = ({ query = '', results }: { query?: string; results: GroupedWineSearchResponse }) => {
    startAction();
    search.updateQuery(dispatch, query);
    search.updateSuggestions(dispatch);
    search.setSearchResults(dispatch, results);
  };

  const applyInitialQuery = useEffectEvent((query: string) => {
    if (!query) return;
    if (initialMethod === SearchMethod.EXACT) return onChange(query);
    search.updateQuery(dispatch, query);
    search.updateSuggestions(dispatch);
  });
  useEffect(() => applyInitialQuery(initialQuery), [initialQuery]);

  // On unmount, pending responses become stale and show no messages.
  const ignorePending = useEffectEvent(() => void startAction());
  useEffect(() => () => ignorePending(), []);

  useTrackSuggestions(state.suggestions.length > 0, base);

  // Whether empty lists mean that nothing was found. For a text that is too short, only once it has been submitted: no
  // suggestions load for it.
  const hasSearched = !!state.resultsSummary || !!postSanitizeFullText(state.query);

  return { ...state, hasSearched, onChange, onClear, onSelectSuggestion, onSubmit, searchAgain, imperitivelySetState };
}
