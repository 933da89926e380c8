import type { Reducer } from '@reduxjs/toolkit';
import { persistReducer, type PersistConfig } from 'redux-persist';

import { keyValueStore } from '@/platform/keyValueStore';

import { sectionStorage, type Collection } from './sectionStorage';

/** How a section is kept over restarts; it stands beside the section. */
export type Persistence<State> = Pick<
  PersistConfig<State>,
  'key' | 'version' | 'migrate' | 'whitelist' | 'blacklist' | 'transforms' | 'stateReconciler'
>;

type Storage = PersistConfig<unknown>['storage'];

export function persisted<State>(
  reducer: Reducer<State>,
  persistence: Persistence<State>,
  {
    collections,
    storage = sectionStorage(keyValueStore, collections),
  }: { collections?: Record<string, Collection>; storage?: Storage } = {},
) {
  const config: PersistConfig<State> & { deserialize: false } = {
    ...persistence,
    storage,
    serialize: false,
    deserialize: false,
    // Giving up on a slow read would overwrite what is stored with the initial state.
    timeout: 0,
  };
  return persistReducer<State>(config, reducer);
}
