import { useBottomSheet } from '@gorhom/bottom-sheet';
import { useCallback, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { useAnimatedReaction } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useReduceMotion } from '@/platform/reduceMotion';

import { SELECTABLE_LIST_ITEM_HEIGHT } from '../../lists/SelectableListItem';
import type { SelectSheetRequest } from './SelectSheetRequest';
import { useListHeight } from '../sheetHeights';

function getSelectionOffset(request: SelectSheetRequest, visibleHeight: number) {
  if (request.type === 'ActionMenu' || request.type === 'BottleSelection') return 0;
  const { options = [], selectedValue } = request;
  // A list that fits would only scroll its first options out of view, because of the padding below the last.
  if (options.length * SELECTABLE_LIST_ITEM_HEIGHT <= visibleHeight) return 0;
  const position = options.findIndex(({ value }) => value === selectedValue);
  return Math.max(position, 0) * SELECTABLE_LIST_ITEM_HEIGHT;
}

/** Scrolls to the selected option once the sheet is open: until then the sheet keeps its content at the top. */
export function useScrollToSelection(request: SelectSheetRequest) {
  const scrollView = useRef<ScrollView>(null);
  const { animatedIndex } = useBottomSheet();
  const offset = getSelectionOffset(request, useListHeight());
  const animated = !useReduceMotion();
  const scroll = useCallback(() => scrollView.current?.scrollTo({ y: offset, animated }), [animated, offset]);
  useAnimatedReaction(
    () => animatedIndex.get() >= 0,
    (isOpen, wasOpen) => {
      if (isOpen && !wasOpen && offset) scheduleOnRN(scroll);
    },
  );
  return scrollView;
}
