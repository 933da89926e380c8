import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { SearchMethod, SearchTab } from '@/constants/search';
import { useAppDispatch } from '@/store/store';
import { postSanitizeFullText } from '@/utils/postSanitizeFullText';
import { LEADING_ZEROS } from '@/utils/textPatterns';
import { setShowSearchAutocomplete } from '@/store/search/searchSlice';
import { searchWineThunk } from '@/store/search/searchThunks';

import { useNavigateToBottleForBarcode } from './useNavigateToBottleForBarcode';

const SHORTEST_BOTTLE_NUMBER = 5;

const isNumber = (term: string) => /^\d*$/.test(term.replace(LEADING_ZEROS, ''));

export function useSearchWineFiltered() {
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();
  const { navigateToBottleForBarcode } = useNavigateToBottleForBarcode();

  /** Searches all wines. A long number is first taken for that of a bottle, which opens, then for a barcode. */
  const searchWineFiltered = async ({ term = '' }: { term?: string }) => {
    dispatch(setShowSearchAutocomplete(false));
    const cleaned = postSanitizeFullText(term);
    if (!cleaned) return false;

    const isTextUPC = cleaned.length >= SHORTEST_BOTTLE_NUMBER && isNumber(cleaned);
    if (isTextUPC) {
      const bottleId = Number(term.replace(LEADING_ZEROS, ''));
      if (await navigateToBottleForBarcode({ bottleId })) return undefined;
    }

    const method = isTextUPC ? SearchMethod.UPC : undefined;
    const result = await dispatch(searchWineThunk({ term: cleaned, method, isTextUPC }));
    if (!searchWineThunk.fulfilled.match(result)) return false;

    const { Summary } = result.payload;
    track(EVENTS.VIEW_SEARCH_RESULT, {
      ...Summary.SearchEngine,
      entity: ENTITY.SEARCH,
      category: CATEGORIES.SEARCH,
      action: ACTIONS.VIEW,
      query: cleaned,
      variant: VARIANT.FREEFORM_TEXT,
      screen_name: ROUTES.SEARCH_SCREEN,
      results: Summary.Count || 0,
      tab: SearchTab.WINES,
    });
    return result.payload;
  };
  return { searchWineFiltered };
}
