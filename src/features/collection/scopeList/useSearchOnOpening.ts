import { useRoute } from 'expo-router/react-navigation';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useIsScreenInFront } from '@/navigation/currentRoute/useIsScreenInFront';
import { optional, text } from '@/navigation/routeParams/rules';
import { useRouteParams } from '@/navigation/routeParams/useRouteParams';
import { store, useAppDispatch } from '@/store/store';
import { selectBarcodeSearchResult, selectLabelSearchResult, selectScope } from '@/store/collection/cellarSelectors';
import { resetBarcodeSearch, saveQuery } from '@/store/collection/cellarSlice';
import type { CollectionScope } from '@/store/collection/model/scopes';

const hasCameraResult = () =>
  Boolean(selectBarcodeSearchResult(store.getState()) ?? selectLabelSearchResult(store.getState()));

/**
 * Starts the list with the query that its opener asks for, or with none. Tells whether it can be drawn: a list that gets
 * other rows while it draws its first ones fails.
 */
export function useSearchOnOpening(): boolean {
  const queryParam = useRouteParams({ queryParam: optional(text) })?.queryParam;
  // Each opening brings a record of its own, also that of a list which was left open in its tab.
  const { params } = useRoute();
  // The list may be drawn ahead of its opening.
  const isOpen = useIsScreenInFront();
  const dispatch = useAppDispatch();
  const last = useRef<{ params?: object; scope: CollectionScope }>(undefined);
  const [isReady, setIsReady] = useState(!isOpen);

  const applyQuery = useEffectEvent(() => {
    const { current: previous } = last;
    // A screen that comes into sight again runs its effects again.
    if (previous && previous.params === params) return;
    const scope = selectScope(store.getState());
    last.current = { params, scope };
    // The camera comes back to the open list without a query, and with a result that has taken its place.
    if (previous?.scope === scope && !queryParam && hasCameraResult()) return;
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
