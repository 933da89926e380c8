import { isAnyOf, isFulfilled, isRejected } from '@reduxjs/toolkit';
import { useEffect } from 'react';

import type { RequestError } from '@/api/client/handleResponse';
import { isClientError, parseErrorResponse } from '@/api/client/errorResponses';
import { FETCH_LIMIT } from '@/constants/search';
import { watchConnection } from '@/platform/network';
import { selectAllPurchases } from '@/store/collection/bottlesSlice';
import { bottleChangeThunks, fetchMyBottlesByWineThunk, getWinePurchasesThunk } from '@/store/collection/bottleThunks';
import { selectCellarBottlesByIds } from '@/store/collection/cellarSelectors';
import { fetchBottlesThunk, refetchBottles, refetchBottlesOfWineThunk } from '@/store/collection/cellarThunks';
import { markStale } from '@/store/createAppThunk';
import { fetchMyProfileThunk, profileChangeThunks } from '@/store/members/profileThunks';
import { addCommentThunk } from '@/store/notes/commentThunks';
import { addReviewThunk, deleteMyReviewThunk, editMyReviewThunk } from '@/store/notes/noteThunks';
import { selectToken } from '@/store/session/authSlice';
import { listeners, store } from '@/store/store';
import { savePrivateNoteThunk } from '@/store/wines/savePrivateNoteThunk';
import {
  fetchAllNotesThunk,
  fetchMyNotesThunk,
  fetchWineByIdThunk,
  likeDislikeWineThunk,
  removeWineLikeThunk,
} from '@/store/wines/wineThunks';

const hasBottleChangeFailed = isRejected(...bottleChangeThunks);
const hasReviewChangeFailed = isRejected(addReviewThunk, deleteMyReviewThunk, editMyReviewThunk);
const hasWineChangeFailed = isAnyOf(
  hasReviewChangeFailed,
  isRejected(addCommentThunk, likeDislikeWineThunk, removeWineLikeThunk, savePrivateNoteThunk),
);
const hasProfileChangeFailed = isRejected(...profileChangeThunks);

/** Debounced: a form or a queue can fail with several changes at the same time. */
const SETTLING_MS = 500;

/** Also after an error 500: the service may have saved the change before. Without an outcome, nothing was sent. */
const mayBeMade = ({ status, outcome }: Partial<RequestError>) => status === 500 || (!!outcome && outcome !== 'failed');

/** After a lost response the change may have been made. A rejected `inventory` may have changed on another device. */
const areBottlesStale = (error: Partial<RequestError>) =>
  mayBeMade(error) || parseErrorResponse(error.data).some(([field]) => field === 'inventory');

/** Refetches what a failed change may have changed anyway. */
export function useUnclearChanges() {
  useEffect(() => {
    /** Wines to refetch when the connection is back: right after a lost response, it is usually still down. */
    const staleWines = new Set<number>();
    const refetchWine = async (iWine: number) => {
      // Before the requests, because several events announce the same connection.
      staleWines.delete(iWine);
      const { notesOfWine, allNotes } = store.getState().wines;
      const hasNotes = notesOfWine === iWine;
      const hasPurchases = selectAllPurchases(store.getState()).some((purchase) => purchase.iWine === iWine);
      const outcomes = await Promise.all([
        store.dispatch(fetchMyBottlesByWineThunk(iWine)),
        store.dispatch(fetchWineByIdThunk(iWine)),
        // The purchase's form sends all of its fields, and would restore old ones.
        hasPurchases && store.dispatch(getWinePurchasesThunk(iWine)),
        hasNotes && store.dispatch(fetchMyNotesThunk({ iWine })),
        // A longer list would jump back to its first page.
        hasNotes &&
          allNotes.ids.length <= FETCH_LIMIT &&
          store.dispatch(fetchAllNotesThunk({ iWine, shouldRewriteData: true })),
      ]);
      if (!outcomes.every((outcome) => !outcome || isFulfilled(outcome))) staleWines.add(iWine);
    };

    const refetchStaleWines = () => {
      if (selectToken(store.getState())) staleWines.forEach((iWine) => void refetchWine(iWine));
    };

    const stops = [
      // Both are retried until they load, and so also reveal the end of an outage that the device didn't notice.
      listeners.startListening({
        matcher: isAnyOf(fetchBottlesThunk.fulfilled, fetchMyProfileThunk.fulfilled),
        effect: refetchStaleWines,
      }),
      watchConnection((isConnected) => isConnected && refetchStaleWines()),
      listeners.startListening({
        matcher: hasBottleChangeFailed,
        async effect({ meta: { arg }, error }, { dispatch, getState, cancelActiveListeners, delay }) {
          if (!areBottlesStale(error)) return;
          // A load in flight may lack what has changed elsewhere.
          markStale('bottles');
          // Read now: after the delay, the bottles may no longer be in the collection.
          const iWine = 'wineId' in arg ? arg.wineId : selectCellarBottlesByIds(getState(), arg.inventory)[0]?.iWine;
          if (iWine !== undefined) staleWines.add(iWine);
          // Also cancels the delays of other wines, so the last one refetches them all.
          cancelActiveListeners();
          await delay(SETTLING_MS);
          if (!selectToken(getState())) return;
          void dispatch(refetchBottles());
          refetchStaleWines();
        },
      }),
      listeners.startListening({
        actionCreator: refetchBottlesOfWineThunk.rejected,
        // The collection includes the wine's bottles, and is retried until it loads.
        effect({ meta: { arg: iWine }, error }, { dispatch, getState }) {
          if (isClientError(error) || !selectToken(getState())) return;
          // The wine's page shows other records than the collection.
          staleWines.add(iWine);
          void dispatch(refetchBottles());
        },
      }),
      listeners.startListening({
        matcher: hasWineChangeFailed,
        effect(action, { dispatch, getState }) {
          const { arg } = action.meta;
          if (!mayBeMade(action.error) || !selectToken(getState())) return;
          const iWine = typeof arg === 'number' ? arg : arg.wineId;
          staleWines.add(iWine);
          // The rows of the wine's bottles repeat the member's score.
          if (hasReviewChangeFailed(action)) void dispatch(refetchBottlesOfWineThunk(iWine));
          // Counts the member's notes and comments. Once it has loaded, the wine is refetched as well.
          void dispatch(fetchMyProfileThunk());
        },
      }),
      listeners.startListening({
        matcher: hasProfileChangeFailed,
        effect({ error }, { dispatch, getState }) {
          if (!isClientError(error) && selectToken(getState())) void dispatch(fetchMyProfileThunk());
        },
      }),
    ];
    return () => stops.forEach((stop) => stop());
  }, []);
}
