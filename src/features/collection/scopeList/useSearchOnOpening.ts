import { useRoute } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent, useState } from 'react';

import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import { optional, text } from '@/navigation/routeParams/rules';
import { useRouteParams } from '@/navigation/routeParams/useRouteParams';
import { store, useAppDispatch, useAppSelector } from '@/store/store';
import {
  selectBarcodeSearchResult,
  selectLabelSearchResult,
  selectQuery,
  selectScopedFilters,
} from '@/store/collection/cellarSelectors';
import { resetBarcodeSearch, saveQuery } from '@/store/collection/cellarSlice';

const readCameraResult = () => selectBarcodeSearchResult(store.getState()) ?? selectLabelSearchResult(store.getState());

/**
 * Starts the list with the `queryParam` that it was opened with, or without a query. Returns whether the list can
 * render: before that it would show the results of the last search. Rows that are mounted follow a change too late.
 */
export function useSearchOnOpening(): boolean {
  const queryParam = useRouteParams({ queryParam: optional(text) })?.queryParam ?? '';
  // Each opening creates a new `params` object, even for a list that was left open in its tab. Returning from the
  // camera keeps the object, and so the camera's result.
  const { params } = useRoute();
  // The list may be prerendered before it is opened.
  const isOpen = useIsScreenFocused();
  const dispatch = useAppDispatch();
  const [last, setLast] = useState<{ params?: object }>();
  const [earlierResult] = useState(readCameraResult);
  const isApplied = !!last && last.params === params;
  const hasOldSearch = useAppSelector(
    (state) => selectQuery(state) !== queryParam || !!selectScopedFilters(state).iWines?.length,
  );

  const applyQuery = useEffectEvent(() => {
    // A screen that becomes visible again runs its effects again.
    if (isApplied) return;
    setLast({ params });
    // In a browser, the page can load with the camera open above this list, which then opens with the camera's result.
    const result = readCameraResult();
    if (!last && result && result !== earlierResult) return;
    dispatch(resetBarcodeSearch());
    dispatch(saveQuery(queryParam));
  });

  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- the rows depend on what the effect has done
    if (isOpen) applyQuery();
  }, [isOpen, params]);
  return isApplied || !hasOldSearch;
}
