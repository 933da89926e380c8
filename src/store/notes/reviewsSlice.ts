import {
  createEntityAdapter,
  createSelector,
  createSlice,
  isAnyOf,
  weakMapMemoize,
  type PayloadAction,
} from '@reduxjs/toolkit';

import type { WineReview } from '@/api/records/note';
import type { Status } from '@/constants/status';
import type { RootState } from '@/store/store';
import { fetchAllNotesThunk, fetchMyNotesThunk } from '@/store/wines/wineThunks';
import { compareLaterFirst } from '@/utils/isoDates';

import { addCommentThunk, deleteMyCommentThunk, fetchUserCommentsThunk } from './commentThunks';
import { applyEdit, mergeLaterChanges, dropComment, getFetchedNote, getVote } from './model/noteChanges';
import {
  addReviewThunk,
  deleteMyReviewThunk,
  editMyReviewThunk,
  fetchMyReviewsThunk,
  fetchSearchReviewsThunk,
  fetchUserReviewsThunk,
  fetchWineReviewThunk,
  type NotesSummary,
  updateWineReviewVoteThunk,
} from './noteThunks';

export const reviewsAdapter = createEntityAdapter({
  selectId: ({ iNote }: WineReview) => iNote,
  sortComparer: (a, b) => compareLaterFirst(a.TastingDate, b.TastingDate) || b.iNote - a.iNote,
});

export type ReviewsState = {
  reviews: ReturnType<typeof reviewsAdapter.getInitialState>;
  /** Ids of deleted notes, which lists that were loaded earlier still contain. */
  deleted: number[];
  /** Of the last page of a member's notes, or of a deletion. */
  status: Status;
  summary?: NotesSummary;
  error: string | null;
  /** The latest page request. Responses to earlier ones are stale and ignored. */
  currentRequestId?: string;
};

const initialState: ReviewsState = {
  reviews: reviewsAdapter.getInitialState(),
  deleted: [],
  status: 'idle',
  error: null,
};

function changeNote({ reviews }: ReviewsState, id: number, getChanges: (note: WineReview) => Partial<WineReview>) {
  const note = reviews.entities[id];
  if (note) reviewsAdapter.updateOne(reviews, { id, changes: getChanges(note) });
}

/** Cache of the tasting notes that the member has seen, in their latest state. */
export const reviewsSlice = createSlice({
  name: 'reviews',
  initialState,
  reducers: {
    // Deleted notes stay deleted when the lists are reset.
    resetReviews: ({ deleted }) => ({ ...initialState, deleted }),
    upsertReviews({ reviews }, { payload }: PayloadAction<WineReview[]>) {
      reviewsAdapter.upsertMany(reviews, payload);
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(addReviewThunk.fulfilled, ({ reviews }, { payload }) => {
        if (payload?.iNote) reviewsAdapter.upsertOne(reviews, payload);
      })
      .addCase(editMyReviewThunk.fulfilled, ({ reviews }, { payload }) => {
        reviewsAdapter.setOne(reviews, applyEdit(reviews.entities[payload.iNote], payload));
      })
      .addCase(deleteMyReviewThunk.pending, (state) => {
        state.status = 'loading';
        state.error = null;
      })
      .addCase(deleteMyReviewThunk.rejected, (state) => {
        state.status = 'failed';
        state.error = 'There was an issue deleting your review.';
      })
      .addCase(deleteMyReviewThunk.fulfilled, (state, { payload }) => {
        state.status = 'succeeded';
        state.deleted.push(payload.noteId);
        reviewsAdapter.removeOne(state.reviews, payload.noteId);
      })
      .addCase(updateWineReviewVoteThunk.fulfilled, (state, { payload: { iNote, Helpful } }) =>
        changeNote(state, iNote, (note) => getVote(note, Helpful)),
      )
      .addCase(addCommentThunk.fulfilled, (state, { payload: { iNote, Comments } }) =>
        changeNote(state, iNote, () => ({ Comments })),
      )
      .addCase(deleteMyCommentThunk.fulfilled, (state, { meta }) => changeNote(state, meta.arg.noteId, dropComment))
      .addCase(fetchWineReviewThunk.fulfilled, ({ reviews }, { payload }) => {
        const LabelImages = reviews.entities[payload.Note.iNote]?.LabelImages ?? [];
        reviewsAdapter.upsertOne(reviews, { ...getFetchedNote(payload), LabelImages });
      })
      .addCase(fetchSearchReviewsThunk.fulfilled, ({ reviews }, { payload }) => {
        reviewsAdapter.upsertMany(reviews, payload.rows);
      })
      .addCase(fetchUserCommentsThunk.fulfilled, ({ reviews }, { payload }) => {
        reviewsAdapter.upsertMany(reviews, payload.rows);
      })
      .addMatcher(
        isAnyOf(fetchMyNotesThunk.fulfilled, fetchAllNotesThunk.fulfilled),
        ({ reviews }, { payload }) => void reviewsAdapter.upsertMany(reviews, payload.data),
      )
      .addMatcher(isAnyOf(fetchUserReviewsThunk.pending, fetchMyReviewsThunk.pending), (state, { meta }) => {
        state.status = 'loading';
        state.summary = undefined;
        state.error = null;
        state.currentRequestId = meta.requestId;
      })
      .addMatcher(isAnyOf(fetchUserReviewsThunk.rejected, fetchMyReviewsThunk.rejected), (state, { error, meta }) => {
        if (state.currentRequestId !== meta.requestId) return;
        state.currentRequestId = undefined;
        state.status = 'failed';
        state.error = error.message;
      })
      .addMatcher(
        isAnyOf(fetchUserReviewsThunk.fulfilled, fetchMyReviewsThunk.fulfilled),
        (state, { payload: { data, Summary, isUpdate }, meta }) => {
          if (state.currentRequestId !== meta.requestId) return;
          state.currentRequestId = undefined;
          state.status = 'succeeded';
          state.summary = Summary;
          reviewsAdapter[isUpdate ? 'upsertMany' : 'setAll'](state.reviews, data);
        },
      );
  },
});

export const { resetReviews, upsertReviews } = reviewsSlice.actions;

export const { selectAll: selectAllReviews, selectById: selectReviewById } = reviewsAdapter.getSelectors(
  (state: RootState) => state.reviews.reviews,
);

const selectWrittenBy = createSelector([selectAllReviews, (_: RootState, iUser: number) => iUser], (reviews, iUser) =>
  reviews.filter((review) => review.iUser === iUser),
);
export const selectReviewsByUserId = (iUser: number) => (state: RootState) => selectWrittenBy(state, iUser);

const mergeChangesMemoized = weakMapMemoize(mergeLaterChanges);

/** Applies later changes and deletions to a list in a screen's own state. Unchanged notes keep their identity. */
export const selectNewestReviews = createSelector(
  [
    (state: RootState) => state.reviews.reviews.entities,
    (state: RootState) => state.reviews.deleted,
    (_: RootState, listed: readonly WineReview[]) => listed,
  ],
  (cached, deleted, listed) =>
    listed
      .filter(({ iNote }) => !deleted.includes(iNote))
      .map((note) => mergeChangesMemoized(note, cached[note.iNote])),
);

export const selectReviewsFetchStatus = (state: RootState) => state.reviews.status;
export const selectReviewsSummary = (state: RootState) => state.reviews.summary;

/** Deleted on this device: fetching it would fail. */
export const selectIsReviewDeleted = (state: RootState, iNote: number) => state.reviews.deleted.includes(iNote);
