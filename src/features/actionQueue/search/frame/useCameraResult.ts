import { useState } from 'react';

import { VARIANT } from '@/constants/analytics';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { useRouteParams } from '@/navigation/routeParams/useRouteParams';
import { selectByiCapture } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { hasSameItems } from '@/store/collection/model/memoizePerList';
import { cameraResultParams } from '@/widgets/search/actionSearches/cameraResult';

export type CameraResultParams = Partial<ReadParams<typeof cameraResultParams>>;

const NONE: CameraResultParams = {};

/** A search stands without a result too, so one that can't be read counts as none. */
export const useCameraResultParams = () => useRouteParams(cameraResultParams) ?? NONE;

/** What the camera has found for an action search, and for how long it counts. */
export function useCameraResult({ key, iCapture, iBottle, initialSearch, initialSearchMethod }: CameraResultParams) {
  const id = JSON.stringify([key, iCapture, initialSearch]);
  const capture = useAppSelector((state) => selectByiCapture(state, iCapture));
  const [typedId, setTypedId] = useState<string>();
  const [usedId, setUsedId] = useState<string>();
  const [endedId, setEndedId] = useState<string>();

  // The notice stays closed for as long as it would say the same.
  const notice = [id, initialSearchMethod, capture];
  const [closedNotice, setClosedNotice] = useState<unknown[]>([]);
  const closeNotice = () => setClosedNotice(notice);

  const isTyped = typedId === id;
  const scanned = initialSearchMethod === 'upc' ? initialSearch : undefined;
  const isOver = endedId === id;
  return {
    /** Another one for each result. */
    id,
    /** The member has changed the text since: typed again, the same text is a search like any other. */
    isTyped,
    iCapture: isOver ? undefined : iCapture,
    iBottle: isOver ? undefined : iBottle,
    barcode: isTyped ? undefined : scanned,
    capture,
    isNoticeOpen: !isOver && !hasSameItems(notice, closedNotice),
    closeNotice,
    /** How the member has come to what they search for. */
    variant: scanned ? VARIANT.BARCODE : capture && !isOver ? VARIANT.LABEL : VARIANT.FREEFORM_TEXT,
    /** A wine was opened for it. */
    use: () => setUsedId(id),
    /** A wine that is found by another text is not what the camera saw, once that has been opened. */
    markTextChanged() {
      closeNotice();
      setTypedId(id);
      if (usedId === id) setEndedId(id);
    },
  };
}

export type CameraResult = ReturnType<typeof useCameraResult>;
