import { useRef } from 'react';

import { searchWine } from '@/api/autocomplete';
import { SUGGESTIONS_DELAY_MS } from '@/constants/search';
import { selectAutocompleteLoading } from '@/store/search/searchSelectors';
import { failAutocomplete, setAutocompleteLoading, setAutocompleteResults } from '@/store/search/searchSlice';
import { store } from '@/store/store';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';

/** Debounced suggestions for the text of the search field. */
export function useSuggestions() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { dispatch, getState } = store;

  const request = async (text: string) => {
    const timerOfRequest = timer.current;
    // False once the member has typed on, cleared the field or started a search.
    const isCurrent = () => timerOfRequest === timer.current && selectAutocompleteLoading(getState());
    const result = isCurrent() ? await searchWine(text) : undefined;
    if (!isCurrent()) return;
    if (!result || result.isUnreadable) {
      dispatch(failAutocomplete());
      return;
    }
    dispatch(setAutocompleteResults(result));
    dispatch(setAutocompleteLoading(false));
  };

  const suggest = (text: string) => {
    clearTimeout(timer.current);
    const isLongEnough = !!postSanitizeFullText(text);
    dispatch(setAutocompleteLoading(isLongEnough));
    if (isLongEnough) timer.current = setTimeout(() => void request(text), SUGGESTIONS_DELAY_MS);
    else dispatch(setAutocompleteResults({}));
  };
  return { suggest };
}
