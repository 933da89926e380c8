import { useEffect, useEffectEvent, useRef } from 'react';

import { optional, text } from '@/navigation/routeParams/rules';
import { useRouteParams } from '@/navigation/routeParams/useRouteParams';
import { store, useAppDispatch } from '@/store/store';

import { selectBarcodeSearchResult, selectLabelSearchResult } from '../cellarSelectors';
import { resetBarcodeSearch, saveQuery } from '../cellarSlice';

const hasCameraResult = () =>
  Boolean(selectBarcodeSearchResult(store.getState()) ?? selectLabelSearchResult(store.getState()));

/** Starts the list with the query that its opener asks for, or with none. */
export function useSearchOnOpening() {
  const queryParam = useRouteParams({ queryParam: optional(text) })?.queryParam;
  const dispatch = useAppDispatch();
  const applied = useRef<{ queryParam?: string }>(undefined);

  const applyQuery = useEffectEvent(() => {
    const isOpening = !applied.current;
    if (!isOpening && applied.current?.queryParam === queryParam) return;
    applied.current = { queryParam };
    // The camera comes back to the open list without the query, and with a result that has taken its place.
    if (!isOpening && !queryParam && hasCameraResult()) return;
    dispatch(resetBarcodeSearch());
    dispatch(saveQuery(queryParam ?? ''));
  });

  useEffect(() => applyQuery(), [queryParam]);
}
