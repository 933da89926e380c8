import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Wine } from '@/api/records/wine';
import { mapUpcToWine } from '@/api/wines';
import { ROUTES, type Route } from '@/constants/routes';
import { useReadRoute } from '@/navigation/currentRoute/useReadRoute';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { generateUUID } from '@/platform/uuid';
import { selectLabelSearchResult } from '@/store/collection/cellarSelectors';
import { resetLabelSearchResult } from '@/store/collection/cellarSlice';
import { selectMostRecentTab, setSnackbarIdToDismiss } from '@/store/preferences/preferencesSlice';
import { isBarcodeAssociatedWithWine } from '@/store/search/model/isBarcodeAssociatedWithWine';
import { selectBarcode, selectiCapture } from '@/store/search/searchSelectors';
import { resetSearchFlow } from '@/store/search/searchSlice';
import { addLabelSearchMatchThunk } from '@/store/search/searchThunks';
import { store } from '@/store/store';

import { useIsCorrectWineMatch } from './useIsCorrectWineMatch';

type Search = {
  /** Teaches the service that the search meant this wine. */
  teach: () => void;
  end: () => void;
  /** Where it can be changed. */
  screen: Route;
};

/** The searches by code or photo that the member may have opened the wine from. */
function getSearches({ iWine, UPCCodes }: Pick<Wine, 'iWine' | 'UPCCodes'>): Search[] {
  const state = store.getState();
  const tab = selectMostRecentTab(state);
  const barcode = selectBarcode(state);
  const iCapture = selectiCapture(state);
  const ownCapture = selectLabelSearchResult(state)?.iCapture;

  const teachBarcode = (code: string) => {
    if (!isBarcodeAssociatedWithWine(code, UPCCodes)) mapUpcToWine(iWine, code).catch(() => {});
  };
  const teachPhoto = (photo: number) => void store.dispatch(addLabelSearchMatchThunk({ iWine, iCapture: photo }));
  const inSearch = { end: () => void store.dispatch(resetSearchFlow()), screen: ROUTES.SEARCH_SCREEN };
  const inCollection = { end: () => void store.dispatch(resetLabelSearchResult()), screen: ROUTES.CELLAR_SCOPE };

  if (tab === ROUTES.SEARCH_STACK) {
    return [
      ...(barcode ? [{ ...inSearch, teach: () => teachBarcode(barcode) }] : []),
      ...(iCapture ? [{ ...inSearch, teach: () => teachPhoto(iCapture) }] : []),
    ];
  }
  return tab === ROUTES.CELLAR_STACK && ownCapture ? [{ ...inCollection, teach: () => teachPhoto(ownCapture) }] : [];
}

/**
 * Asks on the details of a wine that was found by its code or label whether it is the right one, and tells the service.
 * Who goes on from the wine without an answer has found it; who goes back hasn't.
 */
export function useSearchMapping(wine: Pick<Wine, 'iWine' | 'UPCCodes'>) {
  const openRoute = useOpenRoute();
  const readRoute = useReadRoute();
  const { correctWineMatchSnackbar } = useIsCorrectWineMatch();
  const [snackbarId] = useState(generateUUID);
  const confirmLater = useRef<() => void>(undefined);
  const isMounted = useRef(false);

  const ask = useEffectEvent(() => {
    for (const { teach, end, screen } of getSearches(wine)) {
      const forget = () => {
        confirmLater.current = undefined;
      };
      const confirm = () => {
        forget();
        teach();
        end();
      };
      confirmLater.current = confirm;
      correctWineMatchSnackbar({
        snackbarId,
        onConfirm: confirm,
        onDecline: forget,
        onCancel: end,
        onGoBack: () => openRoute(screen),
      });
    }
  });

  useEffect(() => {
    isMounted.current = true;
    ask();
    return () => {
      isMounted.current = false;
    };
  }, []);

  const leave = useCallback(() => {
    // A screen that closes loses the focus before it is gone.
    setTimeout(() => {
      if (!confirmLater.current) return;
      // Who looks for another vintage has not found the wine yet: the chosen one is asked about anew.
      if (readRoute().pathName === `/${ROUTES.SELECT_VINTAGE_SHEET}`) confirmLater.current = undefined;
      else if (isMounted.current) confirmLater.current();
      store.dispatch(setSnackbarIdToDismiss(snackbarId));
    });
  }, [readRoute, snackbarId]);
  useFocusEffect(useCallback(() => leave, [leave]));
}
