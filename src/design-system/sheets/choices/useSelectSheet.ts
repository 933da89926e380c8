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

/** Returns `open`, which shows the request as it is at that moment. */
export function useSelectSheet<Value = unknown>(request: SelectSheetRequest<Value>): SharedSheet;
/** For the rows of long lists: builds the request only for the pressed one. */
export function useSelectSheet<Value = unknown>(createRequest: () => SelectSheetRequest<Value>): SharedSheet;
/** For all rows of a list: builds the request for the one that is passed to `open`. */
export function useSelectSheet<Subject, Value = unknown>(
  createRequest: (subject: Subject) => SelectSheetRequest<Value>,
): { open: (subject: Subject) => void };
export function useSelectSheet<Subject>(request: SelectSheetRequest | ((subject: Subject) => SelectSheetRequest)) {
  const { openModal } = use(BottomSheetModalContext);
  const latest = useRef(request);
  useLayoutEffect(() => {
    latest.current = request;
  });
  // Stable, so that it doesn't reset the debounce of a pressable.
  const open = useCallback(
    (subject: Subject) => {
      const { current } = latest;
      openModal?.(completeRequest(typeof current === 'function' ? current(subject) : current));
    },
    [openModal],
  );
  return { open };
}
