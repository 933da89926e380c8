import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import { runAfterEvent } from '@/navigation/opening/runAfterEvent';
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
  /** Those that the action is for. */
  bottles: readonly CellarBottle[];
  /** Gets the scanned bottle when it is one of the wine's. */
  openForm: (wine: CollectionWine, iBottle?: number) => void;
};

const FRAME_MS = 16;

/**
 * The field shows a letter at once; the list, which takes longer, follows. A deferred value would do the same but for
 * the long lists: they fail when a drawing of them is interrupted and another one is shown.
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

/** Searches the member's own bottles for an action on them. A scan that leaves no doubt opens the form by itself. */
export function useOwnBottlesSearch({ params, bottles, openForm }: OwnBottlesSearch) {
  const { initialSearch = '', upcSearchiWines } = params;
  const dispatch = useAppDispatch();
  const camera = useCameraResult(params);
  const isFocused = useIsScreenFocused();
  const status = useAppSelector(selectBottlesStatus);
  const isLoaded = status === 'succeeded';
  const isFetching = useAppSelector(selectIsFetchingCellar);

  // A new result of the camera takes the place of what was typed.
  const [typed, setTyped] = useState({ id: camera.id, text: initialSearch });
  const query = typed.id === camera.id ? typed.text : initialSearch;
  const { searched, isScanned } = useDelayedSearch(query, !!camera.barcode);
  const scannedWines = isScanned ? upcSearchiWines : undefined;
  const wines = searchOwnWines(bottles, scannedWines ? { iWines: scannedWines } : searched);

  const open = (wine: CollectionWine, iBottle?: number) => {
    camera.use();
    openForm(wine, iBottle);
  };

  const lastScan = useRef<string>(undefined);
  const openOnlyMatch = useEffectEvent(() => {
    // Whoever comes back from the form has seen it.
    if (lastScan.current === camera.id) return;
    lastScan.current = camera.id;
    if (!upcSearchiWines) return;
    const filteredWines = searchOwnWines(bottles, { iWines: upcSearchiWines });
    const match = getActionSearchMatchedBottleOrWine({ iBottle: params.iBottle, filteredWines, upcSearchiWines });
    const wine = filteredWines.find(({ iWine }) => iWine === match.matchediWine);
    // The camera has closed during the same event.
    if (wine) runAfterEvent(() => open(wine, match.matchediBottle ?? undefined));
  });
  useEffect(() => {
    if (isFocused && isLoaded) openOnlyMatch();
  }, [camera.id, isFocused, isLoaded]);

  const getState = () => {
    if (!bottles.length) return isLoaded ? 'empty' : status;
    if (wines.length) return 'found';
    // The bottle may be among those to come.
    return isFetching ? 'loading' : 'noMatch';
  };

  const change = (text: string) => setTyped({ id: camera.id, text });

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
