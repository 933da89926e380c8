import {
  createEntityAdapter,
  createSelector,
  createSlice,
  type EntityState,
  type PayloadAction,
} from '@reduxjs/toolkit';

import type { WineReview } from '@/api/records/note';
import type { ProReview, WineVintage } from '@/api/records/wine';
import type { NotesSortBy } from '@/constants/notes';
import type { Status } from '@/constants/status';
import { consumeBottleInCellarThunk, consumeBottleNotInCellarThunk } from '@/store/collection/bottleThunks';
import { noteChange } from '@/store/createAppThunk';
import { addCommentThunk, deleteMyCommentThunk } from '@/store/notes/commentThunks';
import { applyEdit, dropComment, getFetchedNote, getVote } from '@/store/notes/model/noteChanges';
import {
  addReviewThunk,
  deleteMyReviewThunk,
  editMyReviewThunk,
  fetchWineReviewThunk,
  updateWineReviewVoteThunk,
} from '@/store/notes/noteThunks';
import { removeLabelSearchMatchThunk } from '@/store/search/searchThunks';
import type { AppDispatch, RootState } from '@/store/store';
import { readNumber } from '@/utils/readValue';

import type { Wine } from './model/mapWineResponse';
import {
  fetchAllNotesThunk,
  fetchMyNotesThunk,
  fetchVintagesThunk,
  fetchWineByIdThunk,
  likeDislikeWineThunk,
  removeWineLikeThunk,
} from './wineThunks';

const winesAdapter = createEntityAdapter({ selectId: ({ iWine }: Wine) => iWine });
type VintagesOfWine = { iWine: number; data: WineVintage[] };

const vintagesAdapter = createEntityAdapter({ selectId: ({ iWine }: VintagesOfWine) => iWine });
const notesAdapter = createEntityAdapter({ selectId: ({ iNote }: WineReview) => iNote });

export type NotesScope = 'all' | 'my' | 'community' | 'pro';
type NoteFilters = { scope: NotesScope; sortBy: NotesSortBy };
type NoteList = 'myNotes' | 'allNotes';
type WineChange = { iWine?: number; changes?: Partial<Wine> };

const initialState = {
  wine: winesAdapter.getInitialState(),
  vintages: vintagesAdapter.getInitialState(),
  myNotes: notesAdapter.getInitialState(),
  allNotes: notesAdapter.getInitialState(),
  /** The wine that both lists of notes belong to: the one whose notes were asked for last. */
  notesOfWine: undefined as number | undefined,
  /** The requests whose notes belong into the lists. Those from before the latest refresh may have had another order. */
  noteRequests: { myNotes: [], allNotes: [] } as Record<NoteList, string[]>,
  /** In which order all notes came; none when they are left from before a refresh that failed. */
  orderOfNotes: undefined as NotesSortBy | undefined,
  /** The last further page was a short one: no more notes follow. */
  hasLastNote: false,
  fetchStatus: { wine: 'idle', myNotes: 'idle', allNotes: 'idle', vintages: 'idle' } as Record<
    'wine' | 'vintages' | NoteList,
    Status
  >,
  filters: { notes: { scope: 'all', sortBy: 'recentFirst' } as NoteFilters },
};

export type WinesState = typeof initialState;

const noteLists = ['myNotes', 'allNotes'] as const;

type NotesRequest = { requestId: string; arg: { iWine: number; shouldRewriteData?: boolean } };

function startNotes(state: WinesState, list: NoteList, { requestId, arg }: NotesRequest) {
  if (state.notesOfWine !== arg.iWine) {
    state.notesOfWine = arg.iWine;
    state.orderOfNotes = undefined;
    state.hasLastNote = false;
    for (const name of noteLists) {
      notesAdapter.removeAll(state[name]);
      state.fetchStatus[name] = 'idle';
      state.noteRequests[name] = [];
    }
  }
  state.fetchStatus[list] = 'loading';
  if (arg.shouldRewriteData) {
    state.noteRequests[list] = [];
    if (list === 'allNotes') state.hasLastNote = false;
  }
  state.noteRequests[list].push(requestId);
}

/** False for an outcome that comes too late to count. */
function endNotes({ noteRequests, fetchStatus }: WinesState, list: NoteList, requestId: string, status: Status) {
  const index = noteRequests[list].indexOf(requestId);
  if (index < 0) return false;
  noteRequests[list].splice(index, 1);
  fetchStatus[list] = status;
  return true;
}

function changeNotes(state: WinesState, id: number, getChanges: (note: WineReview) => Partial<WineReview>) {
  for (const list of noteLists) {
    const note = state[list].entities[id];
    if (note) notesAdapter.updateOne(state[list], { id, changes: getChanges(note) });
  }
}

function addConsumed(state: WinesState, iWine: number | undefined, count: number) {
  const summary = iWine === undefined ? undefined : state.wine.entities[iWine]?.MyHoldings?.Summary;
  if (summary) summary.Consumed = (summary.Consumed || 0) + count;
}

function countMyNotes({ wine }: WinesState, iWine: number, change: 1 | -1) {
  const summary = wine.entities[iWine]?.ScoreSummary;
  if (summary) summary.PNotes = Math.max((summary.PNotes || 0) + change, 0);
}

/** Puts the note before all others. */
function addFirst(list: EntityState<WineReview, number>, note: WineReview) {
  notesAdapter.setOne(list, note);
  list.ids = [note.iNote, ...list.ids.filter((iNote) => iNote !== note.iNote)];
}

/** All of them are read as the app starts. */
const KEPT_WINES = 300;

/** Of the wines that the member has looked at the latest stay. */
function keepLatest<Entry extends { iWine: number }>({ ids, entities }: EntityState<Entry, number>, entry: Entry) {
  const index = ids.indexOf(entry.iWine);
  if (index >= 0) ids.splice(index, 1);
  ids.push(entry.iWine);
  entities[entry.iWine] = entry;
  for (const iWine of ids.splice(0, ids.length - KEPT_WINES)) delete entities[iWine];
}

export const wineSlice = createSlice({
  name: 'wines',
  initialState,
  reducers: {
    setFilters({ filters }, { payload }: PayloadAction<{ notes?: Partial<NoteFilters> }>) {
      Object.assign(filters.notes, payload.notes);
    },
    /** One order serves all scopes; `scope` tells where the member chose it. */
    setNoteSortBy(state, { payload }: PayloadAction<{ scope: 'community' | 'my'; value: NotesSortBy }>) {
      state.filters.notes.sortBy = payload.value;
    },
    setNoteScopedSortBy(state, { payload }: PayloadAction<NotesSortBy>) {
      state.filters.notes.sortBy = payload;
    },
    resetNotes(state) {
      for (const list of noteLists) notesAdapter.removeAll(state[list]);
    },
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
      .addCase(fetchWineByIdThunk.fulfilled, ({ fetchStatus, wine }, { payload }) => {
        fetchStatus.wine = payload ? 'succeeded' : 'failed';
        if (payload) keepLatest<Wine>(wine, payload);
      })
      .addCase(fetchWineByIdThunk.rejected, ({ fetchStatus }) => {
        fetchStatus.wine = 'failed';
      })

      .addCase(fetchVintagesThunk.pending, ({ fetchStatus }) => {
        fetchStatus.vintages = 'loading';
      })
      .addCase(fetchVintagesThunk.fulfilled, ({ fetchStatus, vintages }, { payload }) => {
        fetchStatus.vintages = 'succeeded';
        keepLatest<VintagesOfWine>(vintages, payload);
      })
      .addCase(fetchVintagesThunk.rejected, ({ fetchStatus }) => {
        fetchStatus.vintages = 'failed';
      })

      .addCase(fetchMyNotesThunk.pending, (state, { meta: { requestId, arg } }) =>
        startNotes(state, 'myNotes', { requestId, arg: { ...arg, shouldRewriteData: true } }),
      )
      .addCase(fetchMyNotesThunk.fulfilled, (state, { payload, meta }) => {
        if (endNotes(state, 'myNotes', meta.requestId, 'succeeded')) notesAdapter.setAll(state.myNotes, payload.data);
      })
      .addCase(fetchMyNotesThunk.rejected, (state, { meta }) => {
        endNotes(state, 'myNotes', meta.requestId, 'failed');
      })

      .addCase(fetchAllNotesThunk.pending, (state, { meta }) => startNotes(state, 'allNotes', meta))
      .addCase(fetchAllNotesThunk.fulfilled, (state, { payload, meta }) => {
        if (!endNotes(state, 'allNotes', meta.requestId, 'succeeded')) return;
        if (payload.shouldRewriteData) {
          notesAdapter.setAll(state.allNotes, payload.data);
          state.orderOfNotes = payload.sortBy;
        } else {
          notesAdapter.upsertMany(state.allNotes, payload.data);
          state.hasLastNote = payload.isShort;
        }
      })
      .addCase(fetchAllNotesThunk.rejected, (state, { meta }) => {
        const isCurrent = endNotes(state, 'allNotes', meta.requestId, 'failed');
        if (isCurrent && meta.arg.shouldRewriteData) state.orderOfNotes = undefined;
      })

      .addCase(likeDislikeWineThunk.fulfilled, ({ wine }, { payload, meta }) => {
        const held = payload?.iWine && wine.entities[payload.iWine];
        if (held) held.LikeIt = { ...held.LikeIt, LikeIt: Boolean(payload.LikeIt ?? meta.arg.likeIt) };
      })
      .addCase(removeWineLikeThunk.fulfilled, ({ wine }, { payload }) => {
        delete wine.entities[payload]?.LikeIt?.LikeIt;
      })
      .addCase(removeLabelSearchMatchThunk.fulfilled, ({ wine }, { payload: { iWine, iCapture } }) => {
        const held = wine.entities[iWine];
        if (held) held.LabelImages = held.LabelImages?.filter(({ LabelId }) => LabelId !== iCapture);
      })

      .addCase(consumeBottleNotInCellarThunk.fulfilled, (state, { payload }) => addConsumed(state, payload?.iWine, 1))
      .addCase(consumeBottleInCellarThunk.fulfilled, (state, { payload = [] }) =>
        addConsumed(state, payload[0]?.iWine, payload.length),
      )

      .addCase(addCommentThunk.fulfilled, (state, { payload: { iNote, Comments } }) =>
        changeNotes(state, iNote, () => ({ Comments })),
      )
      .addCase(deleteMyCommentThunk.fulfilled, (state, { meta }) => changeNotes(state, meta.arg.noteId, dropComment))
      .addCase(updateWineReviewVoteThunk.fulfilled, (state, { payload: { iNote, Helpful } }) =>
        changeNotes(state, iNote, (note) => getVote(note, Helpful)),
      )
      .addCase(fetchWineReviewThunk.fulfilled, (state, { payload }) =>
        changeNotes(state, payload.Note.iNote, () => getFetchedNote(payload)),
      )
      .addCase(addReviewThunk.fulfilled, (state, { payload, meta }) => {
        countMyNotes(state, meta.arg.wineId, 1);
        if (payload?.iWine !== state.notesOfWine || !payload?.iNote) return;
        for (const list of noteLists) addFirst(state[list], payload);
      })
      .addCase(editMyReviewThunk.fulfilled, (state, { payload }) => {
        if (payload.iWine !== state.notesOfWine || !payload.iNote) return;
        for (const list of noteLists) {
          notesAdapter.setOne(state[list], applyEdit(state[list].entities[payload.iNote], payload));
        }
      })
      .addCase(deleteMyReviewThunk.fulfilled, (state, { meta }) => {
        countMyNotes(state, meta.arg.wineId, -1);
        for (const list of noteLists) notesAdapter.removeOne(state[list], meta.arg.noteId);
      });
  },
});

export const { resetNotes, setFilters, setNoteScopedSortBy, setNoteSortBy } = wineSlice.actions;

/** For what the member has saved about a wine: a window, a private note, a picture. */
export const updateWine = (change: WineChange) => (dispatch: AppDispatch) => {
  // An answer that is under way may still lack it.
  noteChange('wines');
  dispatch(wineSlice.actions.updateWine(change));
};

const NO_VINTAGES: WineVintage[] = [];
const NO_REVIEWS: ProReview[] = [];
const NO_NOTES: WineReview[] = [];

export const selectWineById = (state: RootState, iWine: number): Wine | undefined => state.wines.wine.entities[iWine];

export const selectWineScore = (state: RootState, iWine: number): string =>
  readNumber(selectWineById(state, iWine)?.ScoreSummary?.CScore)?.toFixed(1) ?? 'N/A';

export const selectWineLikeIt = (state: RootState, iWine: number) => selectWineById(state, iWine)?.LikeIt?.LikeIt;

export const selectProNotes = createSelector(
  selectWineById,
  (wine) =>
    wine?.ProReviews?.Publications?.flatMap((publication) => publication?.Reviews?.filter(Boolean) ?? []) ?? NO_REVIEWS,
);

export const selectNotesLength = createSelector([selectWineById, selectProNotes], (wine, { length: proNotes }) => {
  const myNotes = wine?.ScoreSummary?.PNotes ?? 0;
  const communityNotes = wine?.ScoreSummary?.CNotes ?? 0;
  return { myNotes, communityNotes, proNotes, allNotes: myNotes + communityNotes + proNotes };
});

export const selectVintages = (state: RootState, iWine: number) =>
  state.wines.vintages.entities[iWine]?.data ?? NO_VINTAGES;

export const { selectAll: selectAllNotes, selectTotal: selectQuantityOfNotesInRedux } = notesAdapter.getSelectors(
  (state: RootState) => state.wines.allNotes,
);
export const { selectAll: selectMyNotes } = notesAdapter.getSelectors((state: RootState) => state.wines.myNotes);

const isOfWine = ({ wines }: RootState, iWine: number) => wines.notesOfWine === iWine;

/** Of that wine only: the lists may still hold the notes of the one looked at before. */
export const selectMyNotesOfWine = (state: RootState, iWine: number) =>
  isOfWine(state, iWine) ? selectMyNotes(state) : NO_NOTES;
export const selectAllNotesOfWine = (state: RootState, iWine: number) =>
  isOfWine(state, iWine) ? selectAllNotes(state) : NO_NOTES;
export const selectNotesStatusOfWine = (state: RootState, iWine: number, list: NoteList): Status =>
  isOfWine(state, iWine) ? state.wines.fetchStatus[list] : 'idle';

export const selectFetchStatus = (state: RootState) => state.wines.fetchStatus;
export const selectFetchWineStatus = (state: RootState) => state.wines.fetchStatus.wine;
export const selectVintagesFetchStatus = (state: RootState) => state.wines.fetchStatus.vintages;
export const selectNotesScope = (state: RootState) => state.wines.filters.notes.scope;
export const selectSortNotesBy = (state: RootState) => state.wines.filters.notes.sortBy;
