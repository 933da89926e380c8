import { createEntityAdapter, createSlice } from '@reduxjs/toolkit';

import type { ReviewComment } from '@/api/records/comment';
import type { Status } from '@/constants/status';
import type { RootState } from '@/store/store';
import { compareLaterFirst } from '@/utils/isoDates';

const commentsAdapter = createEntityAdapter({
  selectId: ({ iComment }: ReviewComment) => iComment,
  sortComparer: (a, b) => compareLaterFirst(a.PostedDate, b.PostedDate),
});

const initialState = commentsAdapter.getInitialState({
  status: 'idle' as Status,
  error: null as string | null,
  query: '',
});

export const commentsSlice = createSlice({
  name: 'comments',
  initialState,
  reducers: { resetComments: () => initialState },
});

export const { resetComments } = commentsSlice.actions;

export const { selectAll: selectAllComments, selectById: selectCommentById } = commentsAdapter.getSelectors(
  (state: RootState) => state.comments,
);
