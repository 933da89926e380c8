import type { Reducer } from '@reduxjs/toolkit';
import { persistReducer, type PersistConfig } from 'redux-persist';
import autoMergeLevel1 from 'redux-persist/lib/stateReconciler/autoMergeLevel1';

import { storeOwner } from '@/platform/browser/storeOwner';
import { keyValueStore } from '@/platform/storage/keyValueStore';

import { sanitizeStored, type StoredFields } from './sanitizeStored';
import { sliceStorage } from './sliceStorage';
import type { Collection } from './storedCollection';

/** How a slice is kept over restarts; it stands beside the slice. */
export type Persistence<State> = Pick<
  PersistConfig<State>,
  'key' | 'version' | 'migrate' | 'whitelist' | 'blacklist' | 'transforms' | 'stateReconciler'
> & { fields?: StoredFields };

type Storage = PersistConfig<unknown>['storage'];

const rewrites: (() => void)[] = [];

/**
 * Browser tabs share the storage, and in another one somebody else may have signed in since: then nothing is written.
 * Besides, `redux-persist` starts a write while the last one is under way, and changes the slice that it has handed over.
 */
function writeInTurn({ setItem, removeItem, ...storage }: Storage): Storage {
  let last: Promise<unknown> = Promise.resolve();
  let latest: [key: string, slice: object] | undefined;
  const queue = (write: () => unknown) => {
    const written = last.then(write);
    last = written.catch(() => {});
    return written;
  };
  rewrites.push(() => {
    if (!latest) return;
    const [key, slice] = latest;
    void queue(() => removeItem(key));
    void queue(() => setItem(key, slice));
  });
  return {
    ...storage,
    removeItem,
    setItem(key: string, slice: object) {
      const handedOver = { ...slice };
      latest = [key, handedOver];
      return queue(() => storeOwner.isOwner() && setItem(key, handedOver));
    },
  };
}

/** For each session that begins or ends here: from now on the storage holds what this app holds, and nothing else. */
export function claimStorage() {
  const isOwner = storeOwner.isOwner();
  storeOwner.takeOver();
  if (!isOwner) rewrites.forEach((rewrite) => rewrite());
}

export function persisted<State>(
  reducer: Reducer<State>,
  { fields, ...persistence }: Persistence<State>,
  {
    collections,
    storage = sliceStorage(keyValueStore, collections),
  }: { collections?: Record<string, Collection>; storage?: Storage } = {},
) {
  const { stateReconciler: reconcile = autoMergeLevel1 } = persistence;
  const config: PersistConfig<State> & { deserialize: false } = {
    ...persistence,
    storage: writeInTurn(storage),
    stateReconciler:
      reconcile &&
      ((stored, original, reduced, ...rest) =>
        reconcile(sanitizeStored(stored, reduced, fields) as State, original, reduced, ...rest)),
    serialize: false,
    deserialize: false,
    // Giving up on a slow read would overwrite what is stored with the initial state.
    timeout: 0,
  };
  return persistReducer<State>(config, reducer);
}
