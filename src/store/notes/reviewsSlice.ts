import { createEntityAdapter, createSlice } from '@reduxjs/toolkit';

import type { NoteSearchResponse, WineReview } from '@/api/records/note';
import type { Status } from '@/constants/status';
import type { RootState } from '@/store/store';
import { compareLaterFirst } from '@/utils/isoDates';

export const reviewsAdapter = createEntityAdapter({
  selectId: ({ iNote }: WineReview) => iNote,
  sortComparer: (a, b) => compareLaterFirst(a.TastingDate, b.TastingDate),
});

export type ReviewsState = {
  reviews: ReturnType<typeof reviewsAdapter.getInitialState>;
  status: Status;
  summary?: NoteSearchResponse['Summary'];
  error: string | null;
};

const initialState: ReviewsState = { reviews: reviewsAdapter.getInitialState(), status: 'idle', error: null };

export const reviewsSlice = createSlice({
  name: 'reviews',
  initialState,
  reducers: { resetReviews: () => initialState },
});

export const { resetReviews } = reviewsSlice.actions;

export const { selectAll: selectAllReviews, selectById: selectReviewById } = reviewsAdapter.getSelectors(
  (state: RootState) => state.reviews.reviews,
);
