import {
  createEntityAdapter,
  createSelector,
  createSlice,
  type EntityState,
  type PayloadAction,
} from '@reduxjs/toolkit';

import type { ProReview, Wine, WineVintage } from '@/api/records/wine';
import type { NotesSortBy } from '@/constants/notes';
import type { Status } from '@/constants/status';
import { internationalizeNumber } from '@/localisation/numbers';
import { consumeBottleInCellarThunk, consumeBottleNotInCellarThunk } from '@/store/collection/bottleThunks';
import { markStale } from '@/store/createAppThunk';
import { removeLabelSearchMatchThunk } from '@/store/search/searchThunks';
import type { AppDispatch, RootState } from '@/store/store';

import { initialNotes, reduceNotes, removeNotes, type NoteList } from './notesOfWine';
import { fetchVintagesThunk, fetchWineByIdThunk, likeDislikeWineThunk, removeWineLikeThunk } from './wineThunks';

const winesAdapter = createEntityAdapter({ selectId: ({ iWine }: Wine) => iWine });
type VintagesOfWine = { iWine: number; data: WineVintage[] };

const vintagesAdapter = createEntityAdapter({ selectId: ({ iWine }: VintagesOfWine) => iWine });

export type NotesScope = 'all' | 'my' | 'community' | 'pro';
type NoteFilters = { scope: NotesScope; sortBy: NotesSortBy };
type WineChange = { iWine?: number; changes?: Partial<Wine> };

const initialState = {
  wine: winesAdapter.getInitialState(),
  vintages: vintagesAdapter.getInitialState(),
  ...initialNotes,
  fetchStatus: { wine: 'idle', myNotes: 'idle', allNotes: 'idle', vintages: 'idle' } as Record<
    'wine' | 'vintages' | NoteList,
    Status
  >,
  filters: { notes: { scope: 'all', sortBy: 'recentFirst' } as NoteFilters },
};

export type WinesState = typeof initialState;

function addConsumed(state: WinesState, iWine: number | undefined, count: number) {
  const summary = iWine === undefined ? undefined : state.wine.entities[iWine]?.MyHoldings?.Summary;
  if (summary) summary.Consumed = (summary.Consumed || 0) + count;
}

/** Limited, because all stored wines are read at start-up. */
const MAX_WINES = 300;

/** Keeps the most recently fetched entries. */
function addToLatest<Entry extends { iWine: number }>({ ids, entities }: EntityState<Entry, number>, entry: Entry) {
  const index = ids.indexOf(entry.iWine);
  if (index >= 0) ids.splice(index, 1);
  ids.push(entry.iWine);
  entities[entry.iWine] = entry;
  for (const iWine of ids.splice(0, ids.length - MAX_WINES)) delete entities[iWine];
}

/** Each vintage has its own copy of the vintage list. */
function renewScore({ entities }: WinesState['vintages'], { iWine, ScoreSummary }: Wine) {
  if (!ScoreSummary) return;
  const { CScore, CNotes } = ScoreSummary;
  for (const vintage of entities[iWine]?.data ?? []) {
    const row = entities[vintage.iWine]?.data.find((other) => other.iWine === iWine);
    if (row) Object.assign(row, { CScore, CNotes });
  }
}

export const wineSlice = createSlice({
  name: 'wines',
  initialState,
  reducers: {
    setFilters({ filters }, { payload }: PayloadAction<{ notes?: Partial<NoteFilters> }>) {
      Object.assign(filters.notes, payload.notes);
    },
    /** All scopes share one sort order; `scope` is where the member chose it. */
    setNoteSortBy(state, { payload }: PayloadAction<{ scope: 'community' | 'my'; value: NotesSortBy }>) {
      state.filters.notes.sortBy = payload.value;
    },
    setNoteScopedSortBy(state, { payload }: PayloadAction<NotesSortBy>) {
      state.filters.notes.sortBy = payload;
    },
    resetNotes: removeNotes,
    updateWine({ wine }, { payload }: PayloadAction<WineChange>) {
      const { iWine, changes } = payload;
      if (iWine && changes) winesAdapter.updateOne(wine, { id: iWine, changes });
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchWineByIdThunk.pending, ({ fetchStatus }) => {
        fetchStatus.wine = 'loading';
      })
      .addCase(fetchWineByIdThunk.fulfilled, ({ fetchStatus, vintages, wine }, { payload }) => {
        fetchStatus.wine = 'succeeded';
        addToLatest<Wine>(wine, payload);
        renewScore(vintages, payload);
      })
      .addCase(fetchWineByIdThunk.rejected, ({ fetchStatus }) => {
        fetchStatus.wine = 'failed';
      })

      .addCase(fetchVintagesThunk.pending, ({ fetchStatus }) => {
        fetchStatus.vintages = 'loading';
      })
      .addCase(fetchVintagesThunk.fulfilled, ({ fetchStatus, vintages }, { payload }) => {
        fetchStatus.vintages = 'succeeded';
        addToLatest<VintagesOfWine>(vintages, payload);
      })
      .addCase(fetchVintagesThunk.rejected, ({ fetchStatus }) => {
        fetchStatus.vintages = 'failed';
      })

      .addCase(likeDislikeWineThunk.fulfilled, ({ wine }, { payload, meta }) => {
        const cached = payload.iWine && wine.entities[payload.iWine];
        if (cached) cached.LikeIt = { LikeIt: payload.LikeIt ?? Boolean(meta.arg.likeIt) };
      })
      .addCase(removeWineLikeThunk.fulfilled, ({ wine }, { payload }) => {
        delete wine.entities[payload]?.LikeIt?.LikeIt;
      })
      .addCase(removeLabelSearchMatchThunk.fulfilled, ({ wine }, { payload: { iWine, iCapture } }) => {
        const cached = wine.entities[iWine];
        if (cached) cached.LabelImages = cached.LabelImages?.filter(({ LabelId }) => LabelId !== iCapture);
      })

      .addCase(consumeBottleNotInCellarThunk.fulfilled, (state, { payload }) => addConsumed(state, payload?.iWine, 1))
      .addCase(consumeBottleInCellarThunk.fulfilled, (state, { payload = [] }) =>
        addConsumed(state, payload[0]?.iWine, payload.length),
      );
    reduceNotes(builder);
  },
});

export const { resetNotes, setFilters, setNoteScopedSortBy, setNoteSortBy } = wineSlice.actions;

/** Applies what the member has just saved about a wine: a drinking window, a private note, a picture. */
export const updateWine = (change: WineChange) => (dispatch: AppDispatch) => {
  // A response in flight may not contain it yet.
  markStale('wines');
  dispatch(wineSlice.actions.updateWine(change));
};

const NO_VINTAGES: WineVintage[] = [];
const NO_REVIEWS: ProReview[] = [];

export const selectWineById = (state: RootState, iWine: number): Wine | undefined => state.wines.wine.entities[iWine];

export function selectWineScore(state: RootState, iWine: number): string {
  const score = selectWineById(state, iWine)?.ScoreSummary?.CScore;
  return score ? internationalizeNumber(score, 1) : 'N/A';
}

export const selectWineLikeIt = (state: RootState, iWine: number) => selectWineById(state, iWine)?.LikeIt?.LikeIt;

export const selectProNotes = createSelector(
  selectWineById,
  (wine) => wine?.ProReviews?.Publications?.flatMap(({ Reviews }) => Reviews ?? []) ?? NO_REVIEWS,
);

export const selectNotesLength = createSelector([selectWineById, selectProNotes], (wine, { length: proNotes }) => {
  const myNotes = wine?.ScoreSummary?.PNotes ?? 0;
  const communityNotes = wine?.ScoreSummary?.CNotes ?? 0;
  return { myNotes, communityNotes, proNotes, allNotes: myNotes + communityNotes + proNotes };
});

export const selectVintages = (state: RootState, iWine: number) =>
  state.wines.vintages.entities[iWine]?.data ?? NO_VINTAGES;

export const selectFetchStatus = (state: RootState) => state.wines.fetchStatus;
export const selectFetchWineStatus = (state: RootState) => state.wines.fetchStatus.wine;
export const selectVintagesFetchStatus = (state: RootState) => state.wines.fetchStatus.vintages;
export const selectNotesScope = (state: RootState) => state.wines.filters.notes.scope;
export const selectSortNotesBy = (state: RootState) => state.wines.filters.notes.sortBy;
