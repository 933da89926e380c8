import { use, useCallback, useLayoutEffect, useRef } from 'react';

import { ACTIONS, CONTAINER_NAME } from '@/analytics/vocabulary';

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

/** Gives `open`, which shows the request as it stands at that moment. */
export function useSelectSheet<Value = unknown>(request: SelectSheetRequest<Value>) {
  const { openModal } = use(BottomSheetModalContext);
  const latest = useRef(request);
  useLayoutEffect(() => {
    latest.current = request;
  });
  // Stays the same function, so that a pressable keeps ignoring the second tap.
  const open = useCallback(() => openModal?.(completeRequest(latest.current)), [openModal]);
  return { open };
}
