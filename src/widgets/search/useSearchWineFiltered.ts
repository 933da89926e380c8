import { VARIANT } from '@/constants/analytics';
import { SearchMethod } from '@/constants/search';
import { selectNewestSearch } from '@/store/search/searchSelectors';
import { beginSearch, saveSearch, setShowSearchAutocomplete } from '@/store/search/searchSlice';
import { searchWineThunk } from '@/store/search/searchThunks';
import { store } from '@/store/store';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';
import { LEADING_ZEROS } from '@/utils/texts/textPatterns';

import { useNavigateToBottleForBarcode } from './useNavigateToBottleForBarcode';
import { useViewSearchResults } from './useViewSearchResults';

const MIN_BOTTLE_NUMBER_LENGTH = 5;

const isNumber = (term: string) => /^\d*$/.test(term.replace(LEADING_ZEROS, ''));

/** Whether the cleaned term is first looked up as the number of a bottle, and then as a product code. */
export const isBottleNumber = (cleaned: string) => cleaned.length >= MIN_BOTTLE_NUMBER_LENGTH && isNumber(cleaned);

type FilteredSearch = {
  term?: string;
  /** The term is a suggestion, which is searched for as it is. */
  isFromAutocomplete?: boolean;
  saveToSearchHistory?: boolean;
  method?: SearchMethod;
  shouldSkipAnalytics?: boolean;
};

export function useSearchWineFiltered() {
  const { trackViewSearchResults } = useViewSearchResults();
  const { navigateToBottleForBarcode } = useNavigateToBottleForBarcode();

  /** Resolves to whether the search continues: not if the bottle opens, or if the member has started another search. */
  const shouldContinue = async (term: string, bottleId: number) => {
    const lookUp = navigateToBottleForBarcode({ bottleId, term });
    const search = selectNewestSearch(store.getState());
    return !(await lookUp) && selectNewestSearch(store.getState()) === search;
  };

  /**
   * Searches all wines and shows the progress in the Search tab. Resolves to the results, to `undefined` if a bottle
   * opens or another search starts while the bottle is looked up, and to `false` if the term is too short or the search
   * fails. Never rejects.
   */
  const searchWineFiltered = async ({
    term = '',
    isFromAutocomplete = false,
    saveToSearchHistory = false,
    method,
    shouldSkipAnalytics = false,
  }: FilteredSearch) => {
    const { dispatch } = store;
    dispatch(setShowSearchAutocomplete(false));
    const cleaned = postSanitizeFullText(term);
    if (!cleaned) return false;
    if (saveToSearchHistory) dispatch(saveSearch({ query: term, isFromAutocomplete }));

    const isTextUPC = !method && isBottleNumber(cleaned);
    // Zeros alone aren't the number of a bottle.
    const bottleId = isTextUPC ? Number(cleaned.replace(LEADING_ZEROS, '')) : 0;
    if (!bottleId) dispatch(beginSearch(term));
    else if (!(await shouldContinue(term, bottleId))) return undefined;

    const searched = isFromAutocomplete ? term : cleaned;
    const usedMethod = isFromAutocomplete ? SearchMethod.EXACT : isTextUPC ? SearchMethod.UPC : method;
    const result = await dispatch(searchWineThunk({ term: searched, method: usedMethod, isTextUPC }));
    if (!searchWineThunk.fulfilled.match(result)) return false;

    const { Count, SearchEngine } = result.payload.Summary;
    const inputVariant = method === SearchMethod.UPC ? VARIANT.BARCODE : VARIANT.FREEFORM_TEXT;
    if (!shouldSkipAnalytics) {
      trackViewSearchResults({
        query: searched,
        variant: isFromAutocomplete ? VARIANT.SUGGESTED_SEARCH : inputVariant,
        numResults: Count || 0,
        searchEngine: SearchEngine,
      });
    }
    return result.payload;
  };
  return { searchWineFiltered };
}
