import { fetchSearchLabels } from '@/api/activity';
import { addLabelSearchMatch, deleteLabelCapture, labelSearch, removeLabelSearchMatch } from '@/api/labelCaptures';
import { searchWineGrouped } from '@/api/wineSearch';
import { SearchMethod } from '@/constants/search';
import { refetchBottlesOfWineThunk } from '@/store/collection/cellarThunks';
import { createAppThunk, markStale } from '@/store/createAppThunk';

type ForCallerOnly = {
  /** Returns the result without replacing the current search of the Search tab. */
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

export const addLabelSearchMatchThunk = createAppThunk(
  'search/addLabelSearch',
  async (match: LabelMatch, { dispatch }) => {
    const capture = await addLabelSearchMatch(match);
    // The photo is the wine's first picture now, which the rows of its bottles repeat.
    markStale('bottles');
    void dispatch(refetchBottlesOfWineThunk(match.iWine));
    return capture;
  },
  { changes: ['captures'] },
);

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
  /** The page replaces all loaded photos, except the one that is being searched with. */
  isRestart?: boolean;
};

export const fetchSearchLabelsThunk = createAppThunk(
  'search/fetchSearchLabels',
  async ({ offset, limit, isRestart }: CapturesPage, { getState }) => {
    // Read before the request: photos that are added during it may not be in the response.
    const outdated = isRestart ? getState().search.labelCaptures.ids : [];
    return { page: await fetchSearchLabels(offset, limit), outdated };
  },
  { reads: ['captures'] },
);
