import { rootReducer } from '../rootReducer';
import { store } from '../store';

store.replaceReducer(rootReducer as unknown as Parameters<typeof store.replaceReducer>[0]);

/** The app's own store with all its slices, for tests of code that imports it. */
export const appStore = store;
