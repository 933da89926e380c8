import { configureStore, createListenerMiddleware, type Action, type ThunkDispatch } from '@reduxjs/toolkit';
import { setAutoFreeze } from 'immer';
import { useDispatch, useSelector } from 'react-redux';

import { provideSession } from '@/api/client/apiClient';
import { watchMemberSession } from '@/store/session/memberSession';

import { autoBatchOptions } from './batchRenders';
// Type only: the slices import this file.
import type { rootReducer } from './rootReducer';

export type RootState = ReturnType<typeof rootReducer>;
export type AppDispatch = ThunkDispatch<RootState, unknown, Action>;

// Freezing traverses every record of a large collection at each change.
setAutoFreeze(false);

export const listeners = createListenerMiddleware<RootState, AppDispatch>();

const memberSession = watchMemberSession();

/** Empty until `startStore` adds the slices. */
export const store = configureStore({
  reducer: (state: unknown = {}) => state as RootState,
  middleware: (getDefaultMiddleware) =>
    getDefaultMiddleware({ serializableCheck: false, immutableCheck: false }).prepend(
      listeners.middleware,
      memberSession.middleware,
    ),
  enhancers: (getDefaultEnhancers) => getDefaultEnhancers({ autoBatch: autoBatchOptions }),
  devTools: false,
});

provideSession(() => ({ id: memberSession.getId(), accessToken: store.getState().auth?.token?.access_token }));

export const useAppDispatch = useDispatch.withTypes<AppDispatch>();
export const useAppSelector = useSelector.withTypes<RootState>();
