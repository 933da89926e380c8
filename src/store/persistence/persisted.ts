import type { Reducer } from '@reduxjs/toolkit';
import { persistReducer, type PersistConfig } from 'redux-persist';
import autoMergeLevel1 from 'redux-persist/lib/stateReconciler/autoMergeLevel1';

import { keyValueStore } from '@/platform/keyValueStore';

import { fitStored } from './fitStored';
import { sliceStorage, type Collection } from './sliceStorage';

/** How a slice is kept over restarts; it stands beside the slice. */
export type Persistence<State> = Pick<
  PersistConfig<State>,
  'key' | 'version' | 'migrate' | 'whitelist' | 'blacklist' | 'transforms' | 'stateReconciler'
>;

type Storage = PersistConfig<unknown>['storage'];

/** `redux-persist` starts a write while the last one is under way, and changes the slice that it has handed over. */
function oneWriteAtATime({ setItem, ...storage }: Storage): Storage {
  let last: Promise<unknown> = Promise.resolve();
  return {
    ...storage,
    setItem(key: string, slice: object) {
      const handedOver = { ...slice };
      const write = last.then(() => setItem(key, handedOver) as unknown);
      last = write.catch(() => {});
      return write;
    },
  };
}

export function persisted<State>(
  reducer: Reducer<State>,
  persistence: Persistence<State>,
  {
    collections,
    storage = sliceStorage(keyValueStore, collections),
  }: { collections?: Record<string, Collection>; storage?: Storage } = {},
) {
  const { stateReconciler: reconcile = autoMergeLevel1 } = persistence;
  const config: PersistConfig<State> & { deserialize: false } = {
    ...persistence,
    storage: oneWriteAtATime(storage),
    stateReconciler:
      reconcile &&
      ((stored, original, reduced, ...rest) =>
        reconcile(fitStored(stored, reduced) as State, original, reduced, ...rest)),
    serialize: false,
    deserialize: false,
    // Giving up on a slow read would overwrite what is stored with the initial state.
    timeout: 0,
  };
  return persistReducer<State>(config, reducer);
}
