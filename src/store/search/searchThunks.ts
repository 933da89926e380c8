import { searchWineGrouped } from '@/api/wineSearch';
import { SearchMethod } from '@/constants/search';
import { createAppThunk } from '@/store/createAppThunk';

type WineSearch = {
  term: string;
  method?: SearchMethod;
  /** The term is a barcode that was typed, not scanned. */
  isTextUPC?: boolean;
};

export const searchWineThunk = createAppThunk(
  'search/wines',
  async ({ term, method, isTextUPC = false }: WineSearch, { rejectWithValue }) => {
    const sentMethod = method === SearchMethod.UPDATE_LABEL ? undefined : method;
    const answer = term ? await searchWineGrouped({ term, method: sentMethod }) : undefined;
    return answer?.Summary ? { ...answer, searchMethod: method, term, isTextUPC } : rejectWithValue(undefined);
  },
);
