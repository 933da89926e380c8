import { useRoute } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import { optional, text } from '@/navigation/routeParams/rules';
import { useRouteParams } from '@/navigation/routeParams/useRouteParams';
import { store, useAppDispatch } from '@/store/store';
import { selectBarcodeSearchResult, selectLabelSearchResult } from '@/store/collection/cellarSelectors';
import { resetBarcodeSearch, saveQuery } from '@/store/collection/cellarSlice';

const readCameraResult = () => selectBarcodeSearchResult(store.getState()) ?? selectLabelSearchResult(store.getState());

/**
 * Starts the list with the `queryParam` that it was opened with, or without a query. Returns whether the list can
 * render: before that it would show the results of the last search.
 */
export function useSearchOnOpening(): boolean {
  const queryParam = useRouteParams({ queryParam: optional(text) })?.queryParam;
  // Each opening creates a new `params` object, even for a list that was left open in its tab. Returning from the
  // camera keeps the object, and so the camera's result.
  const { params } = useRoute();
  // The list may be prerendered before it is opened.
  const isOpen = useIsScreenFocused();
  const dispatch = useAppDispatch();
  const last = useRef<{ params?: object }>(undefined);
  const [earlierResult] = useState(readCameraResult);
  const [isReady, setIsReady] = useState(!isOpen);

  const applyQuery = useEffectEvent(() => {
    // A screen that becomes visible again runs its effects again.
    const { current: previous } = last;
    if (previous && previous.params === params) return;
    last.current = { params };
    // In a browser, the page can load with the camera open above this list, which then opens with the camera's result.
    const result = readCameraResult();
    if (!previous && result && result !== earlierResult) return;
    dispatch(resetBarcodeSearch());
    dispatch(saveQuery(queryParam ?? ''));
  });

  useEffect(() => {
    if (!isOpen) return;
    applyQuery();
    // eslint-disable-next-line react-hooks/set-state-in-effect -- the rows depend on what the effect has done
    setIsReady(true);
  }, [isOpen, params]);
  return isReady;
}
