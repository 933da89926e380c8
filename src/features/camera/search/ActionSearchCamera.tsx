import { withTimeout } from 'es-toolkit/promise/withTimeout';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { Screen } from '@/analytics/Screen';
import { fetchBottle } from '@/api/bottles';
import { ACTIONS, CAMERA_TYPE, CATEGORIES, ENTITY, EVENTS, VARIANT } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { SearchMethod } from '@/constants/search';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { oneOf, optional, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { generateUUID } from '@/platform/uuid';
import { selectBottles } from '@/store/collection/cellarSelectors';
import { cellarScopeSearchImageThunk } from '@/store/collection/cellarThunks';
import { fuzzySearchCellar } from '@/store/collection/model/search/fuzzySearchCellar';
import { selectDefaultSearchCameraMode } from '@/store/preferences/preferencesSlice';
import { searchImageThunk, searchWineThunk } from '@/store/search/searchThunks';
import { store, useAppDispatch, useAppSelector } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';
import {
  ACTION_SEARCH_FLOWS,
  actionSearchFlows,
  type ActionSearchFlow,
} from '@/widgets/search/actionSearches/actionSearchFlows';
import {
  describeLabelPhoto,
  describeScannedCode,
  describeScannedWine,
} from '@/widgets/search/actionSearches/cameraResult';
import { useViewSearchResults } from '@/widgets/search/useViewSearchResults';

import { parseScannedBarcode, type ScannedCodeResult } from './codes/parseScannedBarcode';
import type { SearchCameraHandlers, SearchCameraMode } from './SearchCameraFrame';
import { useOutsideCodeNotice } from './useOutsideCodeNotice';
import { WineSearchCamera } from './WineSearchCamera';

const params = {
  initialSearchCameraMode: optional(oneOf<SearchCameraMode>(['label', 'barcode'])),
  /** The action search that receives the result. */
  flow: withDefault(oneOf(actionSearchFlows), 'consumeBottles'),
};

/** For the service, if the collection knows the code, too: cellars often have poor reception, or none. */
const MAX_WAIT_MS = 5000;

/** Closes the camera and returns the result to the action search. */
function useReturnResult(flow: ActionSearchFlow) {
  const openRoute = useOpenRoute();
  const runWhenFocused = useRunWhenFocused();
  return (result: Record<string, string>) =>
    runWhenFocused(() => openRoute(ACTION_SEARCH_FLOWS[flow].route, result, 'dismissTo'));
}

/** Looks up what a code identifies; `undefined` if it contains nothing to search for. */
function useLookUp() {
  const dispatch = useAppDispatch();

  const findWine = async (iWine: number, iBottle?: number) =>
    describeScannedWine(await dispatch(fetchWineByIdThunk(iWine)).unwrap(), iBottle);

  return async ({ wineId, bottleId, searchQuery }: ScannedCodeResult) => {
    if (wineId) return findWine(wineId);
    if (bottleId) {
      const bottle = await fetchBottle(bottleId);
      if (bottle?.iWine) return findWine(bottle.iWine, bottle.iBottle);
    }
    const code = searchQuery ? postSanitizeFullText(searchQuery) : bottleId && String(bottleId);
    if (!code) return undefined;
    const search = { term: postSanitizeFullText(code), method: SearchMethod.UPC, skipGlobalSearchUpdate: true };
    return describeScannedCode(code, await dispatch(searchWineThunk(search)).unwrap());
  };
}

/** What the collection knows of a code, which is enough to find the member's bottles. */
function describeOwnWine({ wineId, bottleId, searchQuery }: ScannedCodeResult) {
  const bottles = selectBottles(store.getState());
  if (searchQuery) {
    if (!fuzzySearchCellar(bottles, searchQuery).length) return undefined;
    // The action search lists the same wines as if the digits had been typed.
    return { key: generateUUID(), initialSearchMethod: 'upc', initialSearch: searchQuery };
  }
  const own = bottles.find(({ iWine, iBottle }) => iWine === wineId || iBottle === bottleId);
  if (!own) return undefined;
  const { iWine, wine, vintage } = own;
  return describeScannedWine({ iWine, Wine: wine, Vintage: vintage, Vintages: [] }, bottleId || undefined);
}

function useCodeSearch(flow: ActionSearchFlow): SearchCameraHandlers['onBarcodeScanned'] {
  const { track } = useMixpanel();
  const returnResult = useReturnResult(flow);
  const lookUp = useLookUp();
  const showOutsideCodeNotice = useOutsideCodeNotice();

  const find = async (code: ScannedCodeResult) => {
    const own = ACTION_SEARCH_FLOWS[flow].searchesAllWines ? undefined : describeOwnWine(code);
    if (!own) return lookUp(code);
    if (!code.searchQuery) return own;
    // Product codes may belong to more vintages than the collection knows of.
    return withTimeout(() => lookUp(code), MAX_WAIT_MS).catch(() => own);
  };

  return async (text, codeType, isUltraWide) => {
    const code = parseScannedBarcode(text, codeType);
    track(EVENTS.SUBMIT_SEARCH, {
      category: CATEGORIES.SEARCH,
      entity: ENTITY.SEARCH,
      action: ACTIONS.SUBMIT,
      screen_name: ROUTES.ACTION_SEARCH_CAMERA,
      variant: code.searchQuery ? VARIANT.BARCODE : VARIANT.QV_BARCODE,
      query: text,
      cameraType: isUltraWide ? CAMERA_TYPE.DEVICE : CAMERA_TYPE.STANDARD,
      barcodeType: codeType,
    });
    const result = await find(code);
    if (result) return returnResult(result);
    showOutsideCodeNotice(text);
    return 'unsupported';
  };
}

function useLabelSearch(flow: ActionSearchFlow): SearchCameraHandlers['onConfirmSelectedImage'] {
  const dispatch = useAppDispatch();
  const returnResult = useReturnResult(flow);
  const { trackViewSearchResults } = useViewSearchResults();

  return async (form) => {
    const search = ACTION_SEARCH_FLOWS[flow].searchesAllWines
      ? dispatch(searchImageThunk({ imgData: form, skipGlobalSearchUpdate: true }))
      : dispatch(cellarScopeSearchImageThunk(form));
    const response = await search.unwrap();
    trackViewSearchResults({
      query: response.labelSearchTerm ?? '',
      variant: VARIANT.LABEL,
      numResults: response.summary.Count ?? 0,
    });
    returnResult(describeLabelPhoto(response));
  };
}

/** The camera of the action searches, which receive its results. */
export const ActionSearchCamera = withConfirmationModal(
  withRouteParams(params, function ActionSearchCamera({ initialSearchCameraMode, flow }) {
    const lastMode = useAppSelector(selectDefaultSearchCameraMode);
    return (
      <Screen
        analyticsMeta={{
          category: ACTION_SEARCH_FLOWS[flow].cameraCategory,
          cameraType: CAMERA_TYPE.STANDARD,
          variant: initialSearchCameraMode === 'barcode' ? VARIANT.BARCODE : VARIANT.LABEL,
        }}
        route={ROUTES.ACTION_SEARCH_CAMERA}
      >
        <WineSearchCamera
          initialCameraMode={initialSearchCameraMode ?? lastMode}
          onBarcodeScanned={useCodeSearch(flow)}
          onConfirmSelectedImage={useLabelSearch(flow)}
        />
      </Screen>
    );
  }),
);
