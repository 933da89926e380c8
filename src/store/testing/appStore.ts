import { rootReducer } from '../rootReducer';
import { store } from '../store';

store.replaceReducer(rootReducer as unknown as Parameters<typeof store.replaceReducer>[0]);

/** The app's own store with all its slices, for a test of code that doesn't get its store handed in. */
export const appStore = store;
