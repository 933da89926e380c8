import { useFocusEffect, useNavigation } from 'expo-router';
import { useCallback } from 'react';

import { FETCH_LIMIT } from '@/constants/search';
import { useAppDispatch, type AppDispatch, type RootState } from '@/store/store';
import { selectQuantityOfNotesInRedux } from '@/store/wines/notesOfWine';
import { fetchAllNotesThunk, fetchMyNotesThunk } from '@/store/wines/wineThunks';
import { describeError } from '@/utils/describeError';

type Thunk = (dispatch: AppDispatch, getState: () => RootState) => void;

/** Loaded notes stay in the store until the responses arrive, and also if the requests fail. */
const refreshNotes =
  (iWine: number): Thunk =>
  (dispatch) => {
    void dispatch(fetchMyNotesThunk({ iWine }));
    void dispatch(fetchAllNotesThunk({ iWine, shouldRewriteData: true }));
  };

/** `refreshTastingNotes` fetches the member's notes and the first page of all notes, in the current order. */
export function useNotes({ iWine }: { iWine?: number }) {
  const dispatch = useAppDispatch();
  const refreshTastingNotes = useCallback(() => {
    if (iWine) dispatch(refreshNotes(iWine));
  }, [dispatch, iWine]);
  return { refreshTastingNotes };
}

/** By screen, the wine whose notes it has fetched. Dedupes the requests of its components, which mount one by one. */
const fetchedFor = new WeakMap<object, number>();

type OpenedNotes = {
  iWine?: number;
  /** Reuses notes that another screen has loaded. */
  reusesLoadedNotes?: boolean;
};

/**
 * Refreshes the notes once per opened screen, however many of its components call this. Refetches when the screen
 * regains focus if the notes of another wine have replaced them, or if none could be loaded.
 */
export function useLoadNotes({ iWine, reusesLoadedNotes = false }: OpenedNotes) {
  const dispatch = useAppDispatch();
  const screen = useNavigation<object>();

  useFocusEffect(
    useCallback(() => {
      if (!iWine) return;
      dispatch((_, getState) => {
        const { wines } = getState();
        const isCached =
          wines.notesOfWine === iWine && (wines.fetchStatus.allNotes !== 'failed' || wines.allNotes.ids.length > 0);
        if (isCached && (reusesLoadedNotes || fetchedFor.get(screen) === iWine)) return;
        fetchedFor.set(screen, iWine);
        dispatch(refreshNotes(iWine));
      });
    }, [dispatch, iWine, screen, reusesLoadedNotes]),
  );
}

const fetchNextNotes =
  (iWine: number): Thunk =>
  (dispatch, getState) => {
    const { fetchStatus, filters, hasLastNote, notesOfWine, orderOfNotes } = getState().wines;
    const { scope, sortBy } = filters.notes;
    // The store may contain the notes of another wine, whose page was opened on top of this one.
    if (notesOfWine !== iWine || scope === 'my' || scope === 'pro') return;
    if (fetchStatus.myNotes === 'loading' || fetchStatus.allNotes === 'loading') return;
    // A page in another order would skip notes.
    if (orderOfNotes !== sortBy) dispatch(refreshNotes(iWine));
    else if (!hasLastNote) {
      const offset = selectQuantityOfNotesInRedux(getState());
      void dispatch(fetchAllNotesThunk({ iWine, limit: FETCH_LIMIT, offset })).then((outcome) => {
        if (fetchAllNotesThunk.rejected.match(outcome)) {
          console.warn('Tasting notes not loaded', describeError(outcome.error));
        }
      });
    }
  };

/**
 * Loads further pages of all notes. `onEndReached` is for the list, or for the view that scrolls it. After a failure,
 * only `tryAgain` fetches, for a retry button: a list scrolled to its end would retry in a loop.
 */
export function useMoreNotes(iWine: number) {
  const dispatch = useAppDispatch();
  const onEndReached = useCallback(() => {
    dispatch((_, getState) => {
      if (getState().wines.fetchStatus.allNotes !== 'failed') dispatch(fetchNextNotes(iWine));
    });
  }, [dispatch, iWine]);
  const tryAgain = useCallback(() => {
    dispatch((_, getState) => {
      const isPaged = getState().wines.filters.notes.scope !== 'my';
      dispatch(isPaged ? fetchNextNotes(iWine) : refreshNotes(iWine));
    });
  }, [dispatch, iWine]);
  return { onEndReached, tryAgain };
}
