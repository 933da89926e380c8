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
 * Starts the list with the query that its opener asks for, or with none. Tells whether it can be drawn: at first it would
 * show what the last search has left of it.
 */
export function useSearchOnOpening(): boolean {
  const queryParam = useRouteParams({ queryParam: optional(text) })?.queryParam;
  // Each opening brings a record of its own, also that of a list which was left open in its tab. The camera comes back to
  // the same one: what it has found stays.
  const { params } = useRoute();
  // The list may be drawn ahead of its opening.
  const isOpen = useIsScreenFocused();
  const dispatch = useAppDispatch();
  const last = useRef<{ params?: object }>(undefined);
  const [earlierResult] = useState(readCameraResult);
  const [isReady, setIsReady] = useState(!isOpen);

  const applyQuery = useEffectEvent(() => {
    // A screen that comes into sight again runs its effects again.
    const { current: previous } = last;
    if (previous && previous.params === params) return;
    last.current = { params };
    // In a browser the page can begin with the camera, and the list beneath it.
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
