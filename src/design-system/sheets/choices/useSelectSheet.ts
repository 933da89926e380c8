import { use, useCallback, useLayoutEffect, useRef } from 'react';

import { ACTIONS, CONTAINER_NAME } from '@/constants/analytics';

import { BottomSheetModalContext } from './BottomSheetModalContext';
import type { SelectSheetRequest, SelectSheetType } from './SelectSheetRequest';

const CONTAINERS: Record<SelectSheetType, string> = {
  SelectList: CONTAINER_NAME.SELECT_LIST_SHEET,
  SelectListAndTextInput: CONTAINER_NAME.SELECT_LIST_AND_TEXT_INPUT_SHEET,
  ActionMenu: CONTAINER_NAME.ACTION_MENU_SHEET,
  BottleSelection: CONTAINER_NAME.SELECT_LIST_SHEET,
};

function completeRequest<Value>(request: SelectSheetRequest<Value>) {
  const { type = 'SelectList', closeSheet = true, title, analyticsMeta } = request;
  return {
    ...request,
    type,
    closeSheet,
    analyticsMeta: { label: title, action: ACTIONS.VIEW, container_name: CONTAINERS[type], ...analyticsMeta },
  } as SelectSheetRequest;
}

type SharedSheet = { open: () => void };

/** Gives `open`, which shows the request as it stands at that moment. */
export function useSelectSheet<Value = unknown>(request: SelectSheetRequest<Value>): SharedSheet;
/** For the rows of long lists: only the pressed one puts its request together. */
export function useSelectSheet<Value = unknown>(createRequest: () => SelectSheetRequest<Value>): SharedSheet;
export function useSelectSheet(request: SelectSheetRequest | (() => SelectSheetRequest)): SharedSheet {
  const { openModal } = use(BottomSheetModalContext);
  const latest = useRef(request);
  useLayoutEffect(() => {
    latest.current = request;
  });
  // Stays the same function, so that a pressable keeps ignoring the second tap.
  const open = useCallback(() => {
    const { current } = latest;
    openModal?.(completeRequest(typeof current === 'function' ? current() : current));
  }, [openModal]);
  return { open };
}
