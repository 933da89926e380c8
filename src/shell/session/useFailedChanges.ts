import { isRejected } from '@reduxjs/toolkit';
import { useEffect } from 'react';

import type { RequestError } from '@/api/client/handleResponse';
import { isRefused, parseErrorResponse } from '@/api/client/refusals';
import type { ErrorResponseBody } from '@/api/records/error';
import { watchConnection } from '@/platform/network';
import {
  addBottleThunk,
  consumeBottleInCellarThunk,
  consumeBottleNotInCellarThunk,
  deleteBottlesThunk,
  editConsumedBottlesThunk,
  editConsumedCellarBottlesThunk,
  fetchMyBottlesByWineThunk,
  relocateBottlesThunk,
  undrinkBottlesThunk,
  updateBottlesThunk,
  updatePurchaseThunk,
} from '@/store/collection/bottleThunks';
import { selectFetchStatus } from '@/store/collection/cellarSelectors';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { selectToken } from '@/store/session/authSlice';
import { listeners, store, type RootState } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

const hasFailed = isRejected(
  addBottleThunk,
  consumeBottleInCellarThunk,
  consumeBottleNotInCellarThunk,
  deleteBottlesThunk,
  editConsumedBottlesThunk,
  editConsumedCellarBottlesThunk,
  relocateBottlesThunk,
  undrinkBottlesThunk,
  updateBottlesThunk,
  updatePurchaseThunk,
);

const findWine = ({ meta: { arg } }: { meta: { arg: { wineId?: number; inventory?: number[] } } }, state: RootState) =>
  arg.wineId ?? state.mycellar.bottles.entities[arg.inventory?.[0] ?? 0]?.iWine;

/** Whether the bottles may be others than the device holds them to be. */
const isBehind = (failure: Partial<RequestError>) =>
  !isRefused(failure) || parseErrorResponse(failure.data as ErrorResponseBody).some(([field]) => field === 'inventory');

/** A form or a queue can fail with several changes at once. */
const SETTLING_MS = 500;

/** A member who is told that nothing was saved would do it again: the bottles tell whether it was. */
function loadBottles(iWine?: number) {
  if (!selectToken(store.getState())) return;
  if (selectFetchStatus(store.getState()).purchased !== 'loading') void store.dispatch(fetchBottlesThunk());
  if (iWine === undefined) return;
  void store.dispatch(fetchMyBottlesByWineThunk(iWine));
  void store.dispatch(fetchWineByIdThunk(iWine));
}

/**
 * The service may have carried out a change although its answer was lost, and refuses one of bottles that were changed
 * elsewhere. They are loaded again then, and once more when the connection is back.
 */
export function useFailedChanges() {
  useEffect(
    () =>
      listeners.startListening({
        matcher: hasFailed,
        effect: async (change, { cancelActiveListeners, delay, getState }) => {
          if (!isBehind(change.error)) return;
          // By then they may be gone from the collection.
          const iWine = findWine(change, getState());
          cancelActiveListeners();
          await delay(SETTLING_MS);
          loadBottles(iWine);
        },
      }),
    [],
  );

  useEffect(
    () =>
      watchConnection((isConnected) => {
        if (isConnected && selectFetchStatus(store.getState()).purchased === 'failed') loadBottles();
      }),
    [],
  );
}
