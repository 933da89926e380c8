import { isFulfilled, isPending, isRejected } from '@reduxjs/toolkit';
import { useEffect } from 'react';

import type { RequestError } from '@/api/client/handleResponse';
import { isRefused, parseErrorResponse } from '@/api/client/refusals';
import { watchConnection } from '@/platform/network';
import { bottleChangeThunks, fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { selectFetchStatus } from '@/store/collection/cellarSelectors';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { selectToken } from '@/store/session/authSlice';
import { listeners, store, type RootState } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

const hasBegun = isPending(...bottleChangeThunks);
const hasSucceeded = isFulfilled(...bottleChangeThunks);
const hasFailed = isRejected(...bottleChangeThunks);

type Argument = {
  wineId?: number;
  inventory?: number[];
  bottleIds?: number[];
  payload?: object;
  bottlesPayload?: { inventory: number[] };
};

const listBottles = ({ inventory, bottleIds, payload, bottlesPayload }: Argument) =>
  inventory ?? bottleIds ?? (payload as Pick<Argument, 'inventory'>)?.inventory ?? bottlesPayload?.inventory ?? [];

const findWine = (arg: Argument, { mycellar }: RootState) =>
  arg.wineId ?? mycellar.bottles.entities[listBottles(arg)[0] ?? 0]?.iWine;

type Change = { bottles: number[]; isOvertaken: boolean };

/** In the order in which they were sent. */
const underWay = new Map<string, Change>();

/** Says whether a newer change of the same bottles has ended before: the device has then gone back to the older one. */
function endChange(id: string) {
  const ended = underWay.get(id);
  for (const [otherId, other] of underWay) {
    if (otherId === id) break;
    if (other.bottles.some((iBottle) => ended?.bottles.includes(iBottle))) other.isOvertaken = true;
  }
  underWay.delete(id);
  return !!ended?.isOvertaken;
}

/** Whether the bottles may be others than the device holds them to be. */
const isBehind = (failure: Partial<RequestError>) =>
  !isRefused(failure) || parseErrorResponse(failure.data).some(([field]) => field === 'inventory');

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

let timer: ReturnType<typeof setTimeout> | undefined;

function loadSoon(arg: Argument) {
  // By then the bottles may be gone from the collection.
  const iWine = findWine(arg, store.getState());
  clearTimeout(timer);
  timer = setTimeout(() => loadBottles(iWine), SETTLING_MS);
}

/**
 * The service may have carried out a change although its answer was lost, refuses one of bottles that were changed
 * elsewhere, and may answer an older one last. The bottles are loaded again then, and once more when the connection is
 * back.
 */
export function useUnclearChanges() {
  useEffect(() => {
    const stops = [
      listeners.startListening({
        matcher: hasBegun,
        effect: ({ meta }) => void underWay.set(meta.requestId, { bottles: listBottles(meta.arg), isOvertaken: false }),
      }),
      listeners.startListening({
        matcher: hasSucceeded,
        effect({ meta }) {
          if (endChange(meta.requestId)) loadSoon(meta.arg);
        },
      }),
      listeners.startListening({
        matcher: hasFailed,
        effect({ meta, error }) {
          endChange(meta.requestId);
          if (isBehind(error)) loadSoon(meta.arg);
        },
      }),
    ];
    return () => stops.forEach((stop) => stop());
  }, []);

  useEffect(
    () =>
      watchConnection((isConnected) => {
        if (isConnected && selectFetchStatus(store.getState()).purchased === 'failed') loadBottles();
      }),
    [],
  );
}
