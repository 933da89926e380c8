import { useEffect, useLayoutEffect, useRef } from 'react';

import { Screen } from '@/analytics/Screen';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CAMERA_TYPE, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { SearchMethod } from '@/constants/search';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useGetIsFocused } from '@/navigation/currentRoute/useGetIsFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useNavigateToWineDetails } from '@/navigation/opening/useNavigateToWineDetails';
import { flag, oneOf, optional } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { resetBarcodeSearch, saveQuery, setLabelSearch } from '@/store/collection/cellarSlice';
import { cellarBarcodeSearchThunk, cellarScopeSearchImageThunk } from '@/store/collection/cellarThunks';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { selectDefaultSearchCameraMode, setSearchCameraMode } from '@/store/preferences/preferencesSlice';
import { clearResults } from '@/store/search/searchSlice';
import { searchImageThunk } from '@/store/search/searchThunks';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { useNavigateToConsumeBottles } from '@/widgets/bottles/useNavigateToConsumeBottles';
import { useNavigateToBottleForBarcode } from '@/widgets/search/useNavigateToBottleForBarcode';
import { useSearchWineFiltered } from '@/widgets/search/useSearchWineFiltered';
import { useViewSearchResults } from '@/widgets/search/useViewSearchResults';

import { getShouldUseUltraWideLens } from './codes/deviceCameras';
import { parseScannedBarcode } from './codes/parseScannedBarcode';
import { SearchCameraFrame, type SearchCameraHandlers, type SearchCameraMode } from './SearchCameraFrame';
import { useOutsideCodeNotice } from './useOutsideCodeNotice';

const params = {
  initialSearchCameraMode: optional(oneOf<SearchCameraMode>(['label', 'barcode'])),
  /** Shows the result in the member's collection instead of the search of all wines. */
  isCellarScope: flag,
};

/** Returns the function that opens the screen with the results. The camera closes in the same navigation. */
function useResultScreen(isCellarScope: boolean) {
  const openRoute = useOpenRoute();
  return () => openRoute(isCellarScope ? ROUTES.CELLAR_SCOPE : ROUTES.SEARCH_SCREEN, undefined, 'dismissTo');
}

/** Returns a function that awaits a search of the camera, and stops it if the camera closes first. */
function useCancelOnClosing() {
  const dispatch = useAppDispatch();
  const cancel = useRef<() => void>(undefined);
  useEffect(() => () => cancel.current?.(), []);

  return async <Found,>(search: Promise<Found>, stop: () => void = () => dispatch(clearResults())) => {
    cancel.current = stop;
    try {
      return await search;
    } finally {
      cancel.current = undefined;
    }
  };
}

/** Searches by label. Even if that fails, the search opens, where the member can type. */
function useLabelSearch(isCellarScope: boolean): SearchCameraHandlers['onConfirmSelectedImage'] {
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();
  const { trackViewSearchResults } = useViewSearchResults();
  const { sendDefaultErrorMessage } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();
  const openResultScreen = useResultScreen(isCellarScope);
  const cancelOnClosing = useCancelOnClosing();

  return async (form, source) => {
    dispatch(clearResults());
    const search = isCellarScope
      ? dispatch(cellarScopeSearchImageThunk(form))
      : dispatch(searchImageThunk({ imgData: form }));
    const response = await cancelOnClosing(search.unwrap().catch(() => undefined));
    if (response) {
      const { labelSearchTerm: query = '', summary } = response;
      track(EVENTS.SUBMIT_SEARCH, {
        ...SUBMIT,
        variant: VARIANT.LABEL,
        query,
        cameraType: source === 'gallery' ? CAMERA_TYPE.GALLERY : CAMERA_TYPE.STANDARD,
      });
      trackViewSearchResults({ query, variant: VARIANT.LABEL, numResults: summary.Count ?? 0 });
    }
    runWhenFocused(() => {
      if (!response) sendDefaultErrorMessage();
      openResultScreen();
      if (!isCellarScope || !response) return;
      // An earlier barcode search would still hide the wines of the label.
      dispatch(resetBarcodeSearch());
      dispatch(setLabelSearch(response));
    });
  };
}

function useCodeSearch(isCellarScope: boolean): SearchCameraHandlers['onBarcodeScanned'] {
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();
  const getIsFocused = useGetIsFocused();
  const runWhenFocused = useRunWhenFocused();
  const openResultScreen = useResultScreen(isCellarScope);
  const { navigateToWineDetails } = useNavigateToWineDetails();
  const { navigateToConsumeBottles } = useNavigateToConsumeBottles();
  const { navigateToBottleForBarcode } = useNavigateToBottleForBarcode();
  const { searchWineFiltered } = useSearchWineFiltered();
  const showOutsideCodeNotice = useOutsideCodeNotice();
  const cancelOnClosing = useCancelOnClosing();

  const findBottle = async (bottleId: number) => {
    const search = { bottleId, shouldNavigateOnBottleNotFound: true, closeCamera: openResultScreen };
    await cancelOnClosing(navigateToBottleForBarcode(search));
  };

  const findWine = async (iWine: number) => {
    await dispatch(fetchWineByIdThunk(iWine));
    runWhenFocused(() => {
      openResultScreen();
      navigateToWineDetails({ iWine });
      navigateToConsumeBottles({ iWine });
    });
  };

  /** Filters the collection by a product code, instead of any earlier search. */
  const findProductInCollection = async (term: string) => {
    dispatch(resetBarcodeSearch());
    dispatch(saveQuery(''));
    const search = dispatch(cellarBarcodeSearchThunk({ term }));
    await cancelOnClosing(search.unwrap(), () => search.abort());
    // A closed camera stays mounted while it slides away, so the search isn't aborted yet.
    if (!getIsFocused()) dispatch(resetBarcodeSearch());
  };

  return async (text, codeType, isUltraWide) => {
    dispatch(clearResults());
    const { wineId, bottleId, searchQuery, isExternalLink } = parseScannedBarcode(text, codeType);
    if (isExternalLink) {
      showOutsideCodeNotice(text);
      return 'unsupported';
    }
    track(EVENTS.SUBMIT_SEARCH, {
      ...SUBMIT,
      variant: searchQuery ? VARIANT.BARCODE : VARIANT.QV_BARCODE,
      query: text,
      cameraType: isUltraWide ? CAMERA_TYPE.DEVICE : CAMERA_TYPE.STANDARD,
      barcodeType: codeType,
    });
    if (wineId) return findWine(wineId);
    if (bottleId) return findBottle(bottleId);
    if (isCellarScope) await findProductInCollection(text);
    else void searchWineFiltered({ term: text, method: SearchMethod.UPC });
    runWhenFocused(openResultScreen);
  };
}

const SUBMIT = {
  category: CATEGORIES.SEARCH,
  entity: ENTITY.SEARCH,
  action: ACTIONS.SUBMIT,
  screen_name: ROUTES.SEARCH_CAMERA,
};

/** Searches all wines or the collection, by a photo of a label or by a code. */
export const SearchCamera = withConfirmationModal(
  withRouteParams(params, function SearchCamera({ initialSearchCameraMode, isCellarScope }) {
    const dispatch = useAppDispatch();
    const mode = useAppSelector(selectDefaultSearchCameraMode);
    const isUltraWide = getShouldUseUltraWideLens((initialSearchCameraMode ?? mode) === 'barcode', 'back');

    // Saves the mode for the next time. Runs before the first frame, so that this camera starts in the right mode.
    useLayoutEffect(() => {
      if (initialSearchCameraMode) dispatch(setSearchCameraMode(initialSearchCameraMode));
    }, [dispatch, initialSearchCameraMode]);

    return (
      <Screen
        analyticsMeta={{
          entity: ENTITY.SCREEN,
          cameraType: isUltraWide ? CAMERA_TYPE.DEVICE : CAMERA_TYPE.STANDARD,
          variant: initialSearchCameraMode ?? mode,
        }}
        route={ROUTES.SEARCH_CAMERA}
      >
        <SearchCameraFrame
          mode={mode}
          onBarcodeScanned={useCodeSearch(isCellarScope)}
          onChangeMode={(newMode) => dispatch(setSearchCameraMode(newMode))}
          onConfirmSelectedImage={useLabelSearch(isCellarScope)}
          testID={`search-camera-${initialSearchCameraMode ?? mode}-screen`}
        />
      </Screen>
    );
  }),
);
