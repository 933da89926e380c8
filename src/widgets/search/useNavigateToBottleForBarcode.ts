import { use } from 'react';

import { fetchBottle } from '@/api/bottles';
import { ROUTES } from '@/constants/routes';
import { runAfterEvent } from '@/navigation/opening/runAfterEvent';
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
  /** Opens the search when there is no such bottle, and lets it look for the number as a product code. */
  shouldNavigateOnBottleNotFound?: boolean;
  /** What the member typed: the search shows it, and that it is under way, until the bottle opens. */
  term?: string;
  /** Closes the camera that has read the number, once it is clear that there is such a bottle. */
  closeCamera?: () => void;
};

/** Opens a bottle by the number on its label: the member's own with its details, another one by its wine. */
export function useNavigateToBottleForBarcode() {
  const openRoute = useOpenRoute();
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const onceInSearch = use(RunWhenSearchFocused);

  /** Gives the way to the bottle. */
  const findBottle = async (bottleId: number) => {
    const own = selectBottles(store.getState()).find(({ iBottle }) => iBottle === bottleId);
    if (own) {
      await store.dispatch(fetchWineByIdThunk(own.iWine));
      return () => openRoute(ROUTES.BOTTLE_DETAILS, { bottleIds: String(bottleId), wineId: String(own.iWine) });
    }
    const iWine = (await fetchBottle(bottleId).catch(() => undefined))?.iWine;
    return iWine ? () => navigateToWineDetails({ iWine }) : undefined;
  };

  /** Tells whether there is such a bottle. */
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
    // Meanwhile the member has searched for something else, or gone back.
    const isOutdated = () => selectNewestSearch(getState()) !== search;
    if (isOutdated()) return false;
    if (open) {
      onceInSearch(() => {
        if (isOutdated()) return;
        closeCamera?.();
        if (closeCamera) runAfterEvent(open);
        else open();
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
