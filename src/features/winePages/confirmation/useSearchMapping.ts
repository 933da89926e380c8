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
import { findFamily } from '@/store/search/model/findFamily';
import { isBarcodeAssociatedWithWine } from '@/store/search/model/isBarcodeAssociatedWithWine';
import { selectBarcode, selectFoundWine, selectiCapture } from '@/store/search/searchSelectors';
import { resetSearchFlow } from '@/store/search/searchSlice';
import { addLabelSearchMatchThunk } from '@/store/search/searchThunks';
import { store } from '@/store/store';

import { useIsCorrectWineMatch } from './useIsCorrectWineMatch';

type Search = {
  /** Tells the service that the search matches this wine. */
  reportMatch: () => void;
  end: () => void;
  /** The screen on which the search can be changed. */
  screen: Route;
};

/** The searches by code or photo that have found the wine. Links and members' pages open other wines, too. */
function getSearches({ iWine, UPCCodes }: Pick<Wine, 'iWine' | 'UPCCodes'>): Search[] {
  const state = store.getState();
  const tab = selectMostRecentTab(state);
  const barcode = selectBarcode(state);
  const iCapture = selectiCapture(state);
  const ownSearch = selectLabelSearchResult(state);

  const reportBarcode = (code: string) => {
    if (!isBarcodeAssociatedWithWine(code, UPCCodes)) mapUpcToWine(iWine, code).catch(() => {});
  };
  const reportPhoto = (photo: number) => void store.dispatch(addLabelSearchMatchThunk({ iWine, iCapture: photo }));
  const inSearch = { end: () => void store.dispatch(resetSearchFlow()), screen: ROUTES.SEARCH_SCREEN };
  const inCollection = { end: () => void store.dispatch(resetLabelSearchResult()), screen: ROUTES.CELLAR_SCOPE };

  if (tab === ROUTES.SEARCH_STACK && selectFoundWine(state, iWine)) {
    return [
      ...(barcode ? [{ ...inSearch, reportMatch: () => reportBarcode(barcode) }] : []),
      ...(iCapture ? [{ ...inSearch, reportMatch: () => reportPhoto(iCapture) }] : []),
    ];
  }
  return tab === ROUTES.CELLAR_STACK && ownSearch && findFamily(ownSearch.data, iWine)
    ? [{ ...inCollection, reportMatch: () => reportPhoto(ownSearch.iCapture) }]
    : [];
}

/**
 * Asks whether a wine that was found by its barcode or label is the right one, and reports a yes to the service. A
 * timeout or opening another screen also counts as a yes, going back as a no.
 */
export function useSearchMapping(wine: Pick<Wine, 'iWine' | 'UPCCodes'>) {
  const openRoute = useOpenRoute();
  const readRoute = useReadRoute();
  const { correctWineMatchSnackbar } = useIsCorrectWineMatch();
  const [snackbarId] = useState(generateUUID);
  const confirmLater = useRef<() => void>(undefined);
  const isMounted = useRef(false);

  const ask = useEffectEvent(() => {
    for (const { reportMatch, end, screen } of getSearches(wine)) {
      const forget = () => {
        confirmLater.current = undefined;
      };
      const confirm = () => {
        forget();
        reportMatch();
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
    // A closing screen loses the focus before it unmounts.
    setTimeout(() => {
      if (!confirmLater.current) return;
      // A member who looks for another vintage hasn't found the wine yet: they are asked again about the chosen one.
      if (readRoute().pathName === `/${ROUTES.SELECT_VINTAGE_SHEET}`) confirmLater.current = undefined;
      else if (isMounted.current) confirmLater.current();
      store.dispatch(setSnackbarIdToDismiss(snackbarId));
    });
  }, [readRoute, snackbarId]);
  useFocusEffect(useCallback(() => leave, [leave]));
}
