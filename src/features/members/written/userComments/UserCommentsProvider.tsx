import { createEntityAdapter, createSlice, type Dispatch, type PayloadAction } from '@reduxjs/toolkit';
import { createContext, useReducer, type ReactNode } from 'react';

import type { UserComment } from '@/store/notes/model/userComment';
import { compareLaterFirst } from '@/utils/isoDates';

const adapter = createEntityAdapter({
  selectId: ({ iComment }: UserComment) => iComment,
  sortComparer: (one, other) => compareLaterFirst(one.PostedDate, other.PostedDate) || other.iComment - one.iComment,
});

const initialState = {
  comments: adapter.getInitialState(),
  /** Deleted comments: the response of a request in flight may still contain them. */
  removed: [] as number[],
};

type UserCommentsState = typeof initialState;

const withoutRemoved = ({ removed }: UserCommentsState, comments: readonly UserComment[]) =>
  comments.filter(({ iComment }) => !removed.includes(iComment));

const userCommentsSlice = createSlice({
  name: 'userComments',
  initialState,
  reducers: {
    setComments(state, { payload }: PayloadAction<readonly UserComment[]>) {
      adapter.setAll(state.comments, withoutRemoved(state, payload));
    },
    updateComments(state, { payload }: PayloadAction<readonly UserComment[]>) {
      adapter.upsertMany(state.comments, withoutRemoved(state, payload));
    },
    removeComment(state, { payload }: PayloadAction<number>) {
      state.removed.push(payload);
      adapter.removeOne(state.comments, payload);
    },
  },
});

export const { setComments, updateComments, removeComment } = userCommentsSlice.actions;

export const { selectAll: selectAllComments, selectTotal: selectTotalComments } = adapter.getSelectors(
  (state: UserCommentsState) => state.comments,
);

export const UserCommentsContext = createContext<{ state: UserCommentsState; dispatch: Dispatch }>({
  state: initialState,
  dispatch: (action) => action,
});

export function UserCommentsProvider({ children }: { children: ReactNode }) {
  const [state, dispatch] = useReducer(userCommentsSlice.reducer, initialState);
  return <UserCommentsContext value={{ state, dispatch: dispatch as Dispatch }}>{children}</UserCommentsContext>;
}
