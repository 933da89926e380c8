import { configureStore, type Reducer } from '@reduxjs/toolkit';

import { autoBatchOptions } from '../batchRenders';
import type { AppDispatch, RootState } from '../store';

export type Slices = Partial<Record<keyof RootState, Reducer>>;
type InitialState = { [Name in keyof RootState]?: Omit<RootState[Name], '_persist'> };

export function startSlices(slices: Slices, preloadedState: InitialState = {}) {
  const store = configureStore({
    reducer: slices as Record<string, Reducer>,
    preloadedState,
    middleware: (getDefaultMiddleware) => getDefaultMiddleware({ serializableCheck: false, immutableCheck: false }),
    enhancers: (getDefaultEnhancers) => getDefaultEnhancers({ autoBatch: autoBatchOptions }),
  });
  return {
    ...store,
    dispatch: store.dispatch as unknown as AppDispatch,
    getState: store.getState as unknown as () => RootState,
  };
}
