import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

import { ROUTES } from '@/constants/routes';
import { fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import { selectPreviousRoute } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

/** Screens on which the member can't have changed a bottle. */
const READ_ONLY_ROUTES: readonly string[] = [ROUTES.INSIGHTS, ROUTES.WINE_DETAILS];

/** Fetches the member's bottles of the wine when the screen opens, and on return from screens that can change them. */
export function useRefreshMyBottles(iWine: number) {
  const dispatch = useAppDispatch();
  const previousRoute = useAppSelector(selectPreviousRoute);
  const loadedWine = useRef<number>(undefined);

  useFocusEffect(
    useCallback(() => {
      const isReturn = loadedWine.current === iWine;
      if (isReturn && READ_ONLY_ROUTES.includes(previousRoute)) return;
      // The previous route is only known shortly after the screen has gained the focus.
      const timer = setTimeout(() => {
        loadedWine.current = iWine;
        void dispatch(fetchMyBottlesByWineThunk(iWine));
        // The wine's record contains the number of bottles. The screen has already fetched it on opening.
        if (isReturn) void dispatch(fetchWineByIdThunk(iWine));
      });
      return () => clearTimeout(timer);
    }, [dispatch, iWine, previousRoute]),
  );
}
