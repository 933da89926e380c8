import { createEntityAdapter, createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Status } from '@/constants/status';
import type { RootState } from '@/store/store';
import { compareLaterFirst } from '@/utils/isoDates';

import { addCommentThunk, deleteMyCommentThunk, fetchUserCommentsThunk } from './commentThunks';
import { mapSearchCommentsToUserComments } from './model/mapSearchCommentsToUserComments';
import type { UserComment } from './model/userComment';
import { fetchWineReviewThunk, type NotesSummary } from './noteThunks';

const commentsAdapter = createEntityAdapter({
  selectId: ({ iComment }: UserComment) => iComment,
  sortComparer: (a, b) => compareLaterFirst(a.PostedDate, b.PostedDate) || b.iComment - a.iComment,
});

const initialState = commentsAdapter.getInitialState({
  status: 'idle' as Status,
  /** Of the latest search, if it failed. */
  error: null as string | null,
  query: '',
  /** The latest search. Responses to earlier ones are stale and ignored. */
  currentRequestId: undefined as string | undefined,
  summary: undefined as NotesSummary | undefined,
});

export type CommentsState = typeof initialState;

/** Cache of the comments that the member has seen or written. */
export const commentsSlice = createSlice({
  name: 'comments',
  initialState,
  reducers: {
    resetComments: () => initialState,
    setQuery(state, { payload }: PayloadAction<string>) {
      state.query = payload;
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchUserCommentsThunk.pending, (state, { meta }) => {
        state.status = 'loading';
        state.summary = undefined;
        state.error = null;
        state.currentRequestId = meta.requestId;
      })
      .addCase(fetchUserCommentsThunk.fulfilled, (state, { payload, meta }) => {
        if (state.currentRequestId !== meta.requestId) return;
        state.currentRequestId = undefined;
        state.status = 'succeeded';
        state.summary = { Rows: payload.total };
        commentsAdapter.upsertMany(state, mapSearchCommentsToUserComments(payload.rows));
      })
      .addCase(fetchUserCommentsThunk.rejected, (state, { error, meta }) => {
        if (state.currentRequestId !== meta.requestId) return;
        state.currentRequestId = undefined;
        state.status = 'failed';
        state.summary = undefined;
        state.error = error.message;
      })
      .addCase(fetchWineReviewThunk.pending, (state) => {
        state.status = 'loading';
        state.error = null;
      })
      .addCase(fetchWineReviewThunk.fulfilled, (state, { payload: { Note, Comments, Wine } }) => {
        state.status = 'succeeded';
        const listed = new Set(Comments.map(({ iComment }) => iComment));
        const isRemoved = (id: number) => state.entities[id]?.iNote === Note.iNote && !listed.has(id);
        commentsAdapter.removeMany(state, state.ids.filter(isRemoved));
        const note = {
          iNote: Note.iNote,
          iWine: Note.iWine ?? Wine?.iWine ?? 0,
          TastingNoteAuthor: Note.Name,
          TastingNoteUserId: Note.iUser,
          Vintage: Wine?.Vintage,
          Wine: Wine?.Wine,
        };
        commentsAdapter.upsertMany(
          state,
          Comments.map((comment) => ({ ...comment, ...note })),
        );
      })
      .addCase(fetchWineReviewThunk.rejected, (state) => {
        state.status = 'failed';
      })
      .addCase(addCommentThunk.fulfilled, (state, { payload }) => {
        commentsAdapter.addOne(state, payload);
      })
      .addCase(deleteMyCommentThunk.fulfilled, (state, { payload }) => {
        commentsAdapter.removeOne(state, payload.commentId);
      });
  },
});

export const { resetComments, setQuery } = commentsSlice.actions;

export const {
  selectAll: selectAllComments,
  selectById: selectCommentById,
  selectIds: selectCommentIds,
  selectEntities: selectCommentEntities,
  selectTotal: selectTotalComments,
} = commentsAdapter.getSelectors((state: RootState) => state.comments);

/** Newest first. */
export const selectCommentsByReviewId = createSelector(
  [selectAllComments, (_: RootState, iNote: number) => iNote],
  (comments, iNote) => comments.filter((comment) => comment.iNote === iNote),
);

export const selectCommentLoadingStatus = (state: RootState) => state.comments.status;
export const selectCommentsSummary = (state: RootState) => state.comments.summary;
