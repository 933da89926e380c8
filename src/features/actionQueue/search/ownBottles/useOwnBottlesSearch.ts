import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import { selectBottlesStatus, selectIsFetchingCellar } from '@/store/collection/cellarSelectors';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';
import { addLabelSearchMatchThunk } from '@/store/search/searchThunks';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { useCameraResult, type CameraResultParams } from '../frame/useCameraResult';
import { findBottle } from './bottlesOfWine';
import { getActionSearchMatchedBottleOrWine } from './getActionSearchMatchedBottleOrWine';
import { searchOwnWines } from './searchOwnWines';

type OwnBottlesSearch = {
  params: CameraResultParams;
  /** Bottles that the action can apply to. */
  bottles: readonly CellarBottle[];
  /** `iBottle` is the scanned bottle, if it belongs to the wine. */
  openForm: (wine: CollectionWine, iBottle?: number) => void;
};

const FRAME_MS = 16;

/**
 * Shows a typed letter immediately, and the slower list a frame later. `useDeferredValue` would do the same, but long
 * lists break when React interrupts their deferred render to commit another one.
 */
function useDelayedSearch(text: string, isScan: boolean) {
  const [searched, setSearched] = useState(text);
  const [isScanned, setIsScanned] = useState(isScan);
  useEffect(() => {
    const timer = setTimeout(() => {
      setSearched(text);
      setIsScanned(isScan);
    }, FRAME_MS);
    return () => clearTimeout(timer);
  }, [text, isScan]);
  return { searched, isScanned };
}

/** Searches the member's own bottles for an action. A scan with a single match opens the form automatically. */
export function useOwnBottlesSearch({ params, bottles, openForm }: OwnBottlesSearch) {
  const { initialSearch = '', upcSearchiWines } = params;
  const dispatch = useAppDispatch();
  const camera = useCameraResult(params);
  const isFocused = useIsScreenFocused();
  const status = useAppSelector(selectBottlesStatus);
  const isLoaded = status === 'succeeded';
  const isFetching = useAppSelector(selectIsFetchingCellar);

  // A new camera result replaces the typed text.
  const [input, setInput] = useState({ id: camera.id, text: initialSearch });
  const query = input.id === camera.id ? input.text : initialSearch;
  const { searched, isScanned } = useDelayedSearch(query, !!camera.barcode);
  const scannedWines = isScanned ? upcSearchiWines : undefined;
  const wines = searchOwnWines(bottles, scannedWines ? { iWines: scannedWines } : searched);

  const open = (wine: CollectionWine, iBottle?: number) => {
    camera.use();
    openForm(wine, iBottle);
  };

  const lastScan = useRef<string>(undefined);
  const openOnlyMatch = useEffectEvent(() => {
    // Only once per scan: going back from the form would reopen it.
    if (lastScan.current === camera.id) return;
    lastScan.current = camera.id;
    if (!upcSearchiWines) return;
    const filteredWines = searchOwnWines(bottles, { iWines: upcSearchiWines });
    const match = getActionSearchMatchedBottleOrWine({ iBottle: params.iBottle, filteredWines, upcSearchiWines });
    const wine = filteredWines.find(({ iWine }) => iWine === match.matchediWine);
    // Deferred: this effect can run while the router is still closing the camera.
    if (wine) setTimeout(() => open(wine, match.matchediBottle ?? undefined));
  });
  useEffect(() => {
    if (isFocused && isLoaded) openOnlyMatch();
  }, [camera.id, isFocused, isLoaded]);

  const getState = () => {
    if (!bottles.length) return isLoaded ? 'empty' : status;
    if (wines.length) return 'found';
    // The bottle may be among those that are still loading.
    return isFetching ? 'loading' : 'noMatch';
  };

  const change = (text: string) => setInput({ id: camera.id, text });

  return {
    query,
    camera,
    state: getState(),
    /** The text that the wines were found for. */
    searched,
    wines,
    change,
    clear: () => change(''),
    openWine(wine: CollectionWine) {
      const { iCapture, iBottle } = camera;
      if (iCapture) void dispatch(addLabelSearchMatchThunk({ iWine: wine.iWine, iCapture }));
      open(wine, findBottle(wine, iBottle));
    },
  };
}

export type OwnBottlesSearchState = ReturnType<typeof useOwnBottlesSearch>;
