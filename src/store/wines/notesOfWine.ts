import { createEntityAdapter, type ActionReducerMapBuilder, type EntityState } from '@reduxjs/toolkit';

import type { WineReview } from '@/api/records/note';
import type { NotesSortBy } from '@/constants/notes';
import type { Status } from '@/constants/status';
import { addCommentThunk, deleteMyCommentThunk } from '@/store/notes/commentThunks';
import { applyEdit, dropComment, getFetchedNote, getVote } from '@/store/notes/model/noteChanges';
import {
  addReviewThunk,
  deleteMyReviewThunk,
  editMyReviewThunk,
  fetchWineReviewThunk,
  updateWineReviewVoteThunk,
} from '@/store/notes/noteThunks';
import type { RootState } from '@/store/store';

import type { WinesState } from './winesSlice';
import { fetchAllNotesThunk, fetchMyNotesThunk } from './wineThunks';

const notesAdapter = createEntityAdapter({ selectId: ({ iNote }: WineReview) => iNote });

const noteLists = ['myNotes', 'allNotes'] as const;
export type NoteList = (typeof noteLists)[number];

/** The part of the wines slice that holds the tasting notes of the wine on screen. */
export const initialNotes = {
  myNotes: notesAdapter.getInitialState(),
  allNotes: notesAdapter.getInitialState(),
  /** The wine that both lists belong to: the one whose notes were requested last. */
  notesOfWine: undefined as number | undefined,
  /** Pending requests. A refresh drops the earlier ones, whose notes may have another sort order. */
  noteRequests: { myNotes: [], allNotes: [] } as Record<NoteList, string[]>,
  /** Sort order of `allNotes`. `undefined` until they load, and after a failed refresh, which keeps the old ones. */
  orderOfNotes: undefined as NotesSortBy | undefined,
  /** Whether the end of `allNotes` has loaded: set by a short page, unless it is the first. */
  hasLastNote: false,
};

export function removeNotes(state: WinesState) {
  for (const list of noteLists) notesAdapter.removeAll(state[list]);
}

type NotesRequest = { requestId: string; arg: { iWine: number; shouldRewriteData?: boolean } };

function startNotes(state: WinesState, list: NoteList, { requestId, arg }: NotesRequest) {
  if (state.notesOfWine !== arg.iWine) {
    state.notesOfWine = arg.iWine;
    state.orderOfNotes = undefined;
    state.hasLastNote = false;
    removeNotes(state);
    for (const name of noteLists) {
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

/** Returns false for a stale request. */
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

function countMyNotes({ wine }: WinesState, iWine: number, change: 1 | -1) {
  const summary = wine.entities[iWine]?.ScoreSummary;
  if (summary) summary.PNotes = Math.max((summary.PNotes || 0) + change, 0);
}

function addFirst(list: EntityState<WineReview, number>, note: WineReview) {
  notesAdapter.setOne(list, note);
  list.ids = [note.iNote, ...list.ids.filter((iNote) => iNote !== note.iNote)];
}

export function reduceNotes(builder: ActionReducerMapBuilder<WinesState>) {
  builder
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
}

const NO_NOTES: WineReview[] = [];

export const { selectAll: selectAllNotes, selectTotal: selectQuantityOfNotesInRedux } = notesAdapter.getSelectors(
  (state: RootState) => state.wines.allNotes,
);
export const { selectAll: selectMyNotes } = notesAdapter.getSelectors((state: RootState) => state.wines.myNotes);

const isOfWine = ({ wines }: RootState, iWine: number) => wines.notesOfWine === iWine;

/** Empty for any other wine: the lists may still contain the notes of the previous one. */
export const selectMyNotesOfWine = (state: RootState, iWine: number) =>
  isOfWine(state, iWine) ? selectMyNotes(state) : NO_NOTES;
export const selectAllNotesOfWine = (state: RootState, iWine: number) =>
  isOfWine(state, iWine) ? selectAllNotes(state) : NO_NOTES;
export const selectNotesStatusOfWine = (state: RootState, iWine: number, list: NoteList): Status =>
  isOfWine(state, iWine) ? state.wines.fetchStatus[list] : 'idle';
