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
/** For all rows of a list: puts the request together for the one that `open` is given. */
export function useSelectSheet<Subject, Value = unknown>(
  createRequest: (subject: Subject) => SelectSheetRequest<Value>,
): { open: (subject: Subject) => void };
export function useSelectSheet<Subject>(request: SelectSheetRequest | ((subject: Subject) => SelectSheetRequest)) {
  const { openModal } = use(BottomSheetModalContext);
  const latest = useRef(request);
  useLayoutEffect(() => {
    latest.current = request;
  });
  // Stays the same function, so that a pressable keeps ignoring the second tap.
  const open = useCallback(
    (subject: Subject) => {
      const { current } = latest;
      openModal?.(completeRequest(typeof current === 'function' ? current(subject) : current));
    },
    [openModal],
  );
  return { open };
}
