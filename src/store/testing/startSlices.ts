import { configureStore, type Reducer } from '@reduxjs/toolkit';

import type { AppDispatch, RootState } from '../store';

/** A store of its own for a test that needs only some of the slices. */
export function startSlices(reducer: Partial<Record<keyof RootState, Reducer>>) {
  const store = configureStore({
    reducer: reducer as Record<string, Reducer>,
    middleware: (getDefaultMiddleware) => getDefaultMiddleware({ serializableCheck: false, immutableCheck: false }),
  });
  return {
    ...store,
    dispatch: store.dispatch as unknown as AppDispatch,
    getState: store.getState as unknown as () => RootState,
  };
}
