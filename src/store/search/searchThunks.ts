import { fetchSearchLabels } from '@/api/activity';
import { addLabelSearchMatch, deleteLabelCapture, labelSearch, removeLabelSearchMatch } from '@/api/labelCaptures';
import { searchWineGrouped } from '@/api/wineSearch';
import { SearchMethod } from '@/constants/search';
import { createAppThunk } from '@/store/createAppThunk';

type ForCallerOnly = {
  /** The result goes to the caller; what the Search tab shows stays as it is. */
  skipGlobalSearchUpdate?: boolean;
};

type WineSearch = ForCallerOnly & {
  term: string;
  method?: SearchMethod;
  /** The term is a barcode that was typed, not scanned. */
  isTextUPC?: boolean;
};

export const searchWineThunk = createAppThunk(
  'search/wines',
  async ({ term, method, isTextUPC = false }: WineSearch, { rejectWithValue }) => {
    const sentMethod = method === SearchMethod.UPDATE_LABEL ? undefined : method;
    if (!term) return rejectWithValue(undefined);
    return { ...(await searchWineGrouped({ term, method: sentMethod })), searchMethod: method, term, isTextUPC };
  },
);

export const searchImageThunk = createAppThunk(
  'images/wine/search',
  ({ imgData }: ForCallerOnly & { imgData: FormData }) => labelSearch(imgData),
);

type LabelMatch = { iWine: number; iCapture: number };

export const addLabelSearchMatchThunk = createAppThunk('search/addLabelSearch', addLabelSearchMatch, {
  changes: ['captures'],
});

export const removeLabelSearchMatchThunk = createAppThunk(
  'search/removeLabelSearch',
  async (match: LabelMatch) => ({
    iCapture: (await removeLabelSearchMatch(match))?.iCapture,
    iWine: match.iWine,
  }),
  { changes: ['captures'] },
);

export const deleteLabelCaptureThunk = createAppThunk(
  'search/deleteLabelCapture',
  async (iCapture: number) => {
    await deleteLabelCapture(iCapture);
    return iCapture;
  },
  { changes: ['captures'] },
);

type CapturesPage = {
  offset: number;
  limit: number;
  /** The page takes the place of all that is held now, except for the photo whose search is in progress. */
  isRestart?: boolean;
};

export const fetchSearchLabelsThunk = createAppThunk(
  'search/fetchSearchLabels',
  async ({ offset, limit, isRestart }: CapturesPage, { getState }) => {
    // Taken before the request: a photo that is searched with meanwhile may not be in the answer.
    const outdated = isRestart ? getState().search.labelCaptures.ids : [];
    return { page: await fetchSearchLabels(offset, limit), outdated };
  },
  { reads: ['captures'] },
);
