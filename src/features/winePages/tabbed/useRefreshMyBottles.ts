import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

import { ROUTES } from '@/constants/routes';
import { fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { selectPreviousRoute } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

/** Coming from there the member can't have changed a bottle. */
const HARMLESS_ROUTES: readonly string[] = [ROUTES.INSIGHTS, ROUTES.WINE_DETAILS];

/** Loads the member's bottles of the wine as the screen opens, and again when they come back from where they can change. */
export function useRefreshMyBottles(iWine: number) {
  const dispatch = useAppDispatch();
  const previousRoute = useAppSelector(selectPreviousRoute);
  const loadedWine = useRef<number>(undefined);

  useFocusEffect(
    useCallback(() => {
      const isReturn = loadedWine.current === iWine;
      if (isReturn && HARMLESS_ROUTES.includes(previousRoute)) return;
      // Where the member comes from is known a moment after the screen has come to the front.
      const timer = setTimeout(() => {
        loadedWine.current = iWine;
        void dispatch(fetchMyBottlesByWineThunk(iWine));
        // It counts the bottles, and the screen has loaded it on opening.
        if (isReturn) void dispatch(fetchWineByIdThunk(iWine));
      });
      return () => clearTimeout(timer);
    }, [dispatch, iWine, previousRoute]),
  );
}
