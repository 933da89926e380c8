import { use } from 'react';

import { fetchBottle } from '@/api/bottles';
import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { selectBottles } from '@/store/collection/cellarSelectors';
import { selectNewestSearch, selectShowSearchLanding } from '@/store/search/searchSelectors';
import {
  beginSearch,
  clearResults,
  setSearchFromFailedQVBarcodeScan,
  setShowSearchLanding,
} from '@/store/search/searchSlice';
import { store } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { RunWhenSearchFocused } from './RunWhenSearchFocused';

type BottleToOpen = {
  bottleId: number;
  /** If there is no such bottle, opens the search, which looks for the number as a product code. */
  shouldNavigateOnBottleNotFound?: boolean;
  /** The typed text. The search shows it as loading until the bottle opens. */
  term?: string;
  /** Closes the camera that has read the number, once the bottle has been found. */
  closeCamera?: () => void;
};

/** Opens a bottle by the number on its label: its details if it is the member's own, otherwise its wine. */
export function useNavigateToBottleForBarcode() {
  const openRoute = useOpenRoute();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const runWhenSearchFocused = use(RunWhenSearchFocused);

  /** Returns a function that opens the bottle, if there is one. */
  const findBottle = async (bottleId: number) => {
    const own = selectBottles(store.getState()).find(({ iBottle }) => iBottle === bottleId);
    if (own) {
      await store.dispatch(fetchWineByIdThunk(own.iWine));
      return () => openRoute(ROUTES.BOTTLE_DETAILS, { bottleIds: String(bottleId), wineId: String(own.iWine) });
    }
    const iWine = (await fetchBottle(bottleId).catch(() => undefined))?.iWine;
    return iWine ? () => navigateToWineDetails({ iWine }) : undefined;
  };

  /** Resolves to whether there is such a bottle, or to `false` if the search is outdated by then. */
  const navigateToBottleForBarcode = async ({
    bottleId,
    shouldNavigateOnBottleNotFound = false,
    term = shouldNavigateOnBottleNotFound ? String(bottleId) : undefined,
    closeCamera,
  }: BottleToOpen): Promise<boolean> => {
    const { dispatch, getState } = store;
    const showedLanding = selectShowSearchLanding(getState());
    dispatch(clearResults());
    if (term) dispatch(beginSearch(term));
    const search = selectNewestSearch(getState());

    const open = await findBottle(bottleId);
    // The member may have searched for something else in the meantime, or gone back.
    const isOutdated = () => selectNewestSearch(getState()) !== search;
    if (isOutdated()) return false;
    if (open) {
      runWhenSearchFocused(() => {
        if (isOutdated()) return;
        closeCamera?.();
        open();
        if (!term) return;
        dispatch(clearResults());
        dispatch(setShowSearchLanding(showedLanding));
      });
    } else if (shouldNavigateOnBottleNotFound) {
      dispatch(setSearchFromFailedQVBarcodeScan(String(bottleId)));
      openRoute(ROUTES.SEARCH_SCREEN);
    }
    return Boolean(open);
  };
  return { navigateToBottleForBarcode };
}
