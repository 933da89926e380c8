import { useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';

import { SELECTABLE_LIST_ITEM_HEIGHT } from '../lists/SelectableListItem';
import type { SelectSheetRequest } from './SelectSheetRequest';
import { useIsSheetOpen } from './useIsSheetOpen';

export function getSelectionOffset(request: SelectSheetRequest) {
  if (request.type === 'ActionMenu' || request.type === 'BottleSelection') return 0;
  const position = request.options?.findIndex(({ value }) => value === request.selectedValue) ?? -1;
  return Math.max(position, 0) * SELECTABLE_LIST_ITEM_HEIGHT;
}

/** Brings the ticked option into sight. */
export function useScrollToSelection(request: SelectSheetRequest) {
  const scrollView = useRef<ScrollView>(null);
  const isOpen = useIsSheetOpen();
  const offset = getSelectionOffset(request);
  useEffect(() => {
    if (isOpen && offset) scrollView.current?.scrollTo({ y: offset, animated: true });
  }, [isOpen, offset]);
  return scrollView;
}
