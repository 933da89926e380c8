import type { Reducer } from '@reduxjs/toolkit';
import { persistReducer, type PersistConfig } from 'redux-persist';
import autoMergeLevel1 from 'redux-persist/lib/stateReconciler/autoMergeLevel1';

import { storeOwner } from '@/platform/browser/storeOwner';
import { keyValueStore } from '@/platform/storage/keyValueStore';

import { sanitizeStored, type StoredFields } from './sanitizeStored';
import { sliceStorage } from './sliceStorage';
import type { Collection } from './storedCollection';

export type Persistence<State> = Pick<
  PersistConfig<State>,
  'key' | 'version' | 'migrate' | 'whitelist' | 'blacklist' | 'transforms' | 'stateReconciler'
> & { fields?: StoredFields };

type Storage = PersistConfig<unknown>['storage'];

const rewrites: (() => void)[] = [];

/**
 * Browser tabs share the storage: once a session has started or ended in another tab, this one writes nothing. Queues
 * the writes and copies the slice, because `redux-persist` starts a write while the last is in flight, and mutates the
 * slice that it has passed.
 */
function queueWrites({ setItem, removeItem, ...storage }: Storage): Storage {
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
      const copy = { ...slice };
      latest = [key, copy];
      return queue(() => storeOwner.isOwner() && setItem(key, copy));
    },
  };
}

/** Makes this tab the owner of the storage. If another tab was, replaces its data with this tab's. */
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
    storage: queueWrites(storage),
    stateReconciler:
      reconcile &&
      ((stored, original, reduced, ...rest) =>
        reconcile(sanitizeStored(stored, reduced, fields) as State, original, reduced, ...rest)),
    serialize: false,
    deserialize: false,
    // After a time-out, the initial state would overwrite what is stored.
    timeout: 0,
  };
  return persistReducer<State>(config, reducer);
}
