import {
  clearSearchInput,
  setIsSearchFromAutocomplete,
  setSearchQuery,
  setShowSearchAutocomplete,
} from '@/store/search/searchSlice';
import { useAppDispatch } from '@/store/store';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';
import { isBottleNumber, useSearchWineFiltered } from '@/widgets/search/useSearchWineFiltered';

/** Starts the search for a typed, suggested or recent text. */
export function useGlobalSearchInput() {
  const dispatch = useAppDispatch();
  const { searchWineFiltered } = useSearchWineFiltered();

  const handleGlobalSearchInput = (term: string, isFromAutocomplete = false) => {
    if (isBottleNumber(postSanitizeFullText(term))) {
      void searchWineFiltered({ term, isFromAutocomplete, saveToSearchHistory: true });
      return;
    }
    // The selected result tab searches as soon as it shows.
    dispatch(clearSearchInput());
    dispatch(setSearchQuery(term));
    dispatch(setIsSearchFromAutocomplete(isFromAutocomplete));
    dispatch(setShowSearchAutocomplete(false));
  };
  return { handleGlobalSearchInput };
}
