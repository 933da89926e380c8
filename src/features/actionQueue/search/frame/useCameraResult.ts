import { isEqual } from 'es-toolkit/predicate/isEqual';
import { useState } from 'react';

import { VARIANT } from '@/constants/analytics';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { useRouteParams } from '@/navigation/routeParams/useRouteParams';
import { selectByiCapture } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { cameraResultParams } from '@/widgets/search/actionSearches/cameraResult';

export type CameraResultParams = Partial<ReadParams<typeof cameraResultParams>>;

const NONE: CameraResultParams = {};

/** Invalid params count as no result: the search works without one. */
export const useCameraResultParams = () => useRouteParams(cameraResultParams) ?? NONE;

/** The camera's result for an action search, and whether it still applies. */
export function useCameraResult({ key, iCapture, iBottle, initialSearch, initialSearchMethod }: CameraResultParams) {
  const id = JSON.stringify([key, iCapture, initialSearch]);
  const capture = useAppSelector((state) => selectByiCapture(state, iCapture));
  const [editedId, setEditedId] = useState<string>();
  const [usedId, setUsedId] = useState<string>();
  const [endedId, setEndedId] = useState<string>();

  // A closed notice stays closed until its content changes.
  const notice = [id, initialSearchMethod, capture];
  const [closedNotice, setClosedNotice] = useState<unknown[]>([]);
  const closeNotice = () => setClosedNotice(notice);

  const isEdited = editedId === id;
  const scanned = initialSearchMethod === 'upc' ? initialSearch : undefined;
  const hasEnded = endedId === id;
  return {
    /** Differs for each result. */
    id,
    /** The member has changed the text since the result: even the same text, typed again, is an ordinary search. */
    isEdited,
    iCapture: hasEnded ? undefined : iCapture,
    iBottle: hasEnded ? undefined : iBottle,
    barcode: isEdited ? undefined : scanned,
    capture,
    isNoticeOpen: !hasEnded && !isEqual(notice, closedNotice),
    closeNotice,
    /** How the member started the search, for analytics. */
    variant: scanned ? VARIANT.BARCODE : capture && !hasEnded ? VARIANT.LABEL : VARIANT.FREEFORM_TEXT,
    /** To be called when a wine is opened for the result. */
    use: () => setUsedId(id),
    /**
     * To be called when the text changes. Ends a used result: wines found by another text aren't what the camera saw.
     */
    markTextChanged() {
      closeNotice();
      setEditedId(id);
      if (usedId === id) setEndedId(id);
    },
  };
}

export type CameraResult = ReturnType<typeof useCameraResult>;
