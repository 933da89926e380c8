import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

import { createScrollWindow } from '@/design-system/lists/longRows/scrollWindow';

/** Distance from the end of a tab at which `onNearEnd` is called. */
const END_DISTANCE = 300;

/** Scrolling of a wine's page with its sticky tabs. `onNearEnd` gets the index of the tab whose end is near. */
export function useTabScroll(onNearEnd: (tab: number) => void) {
  /** Lets the rows in the tabs know which of them are visible. */
  const [scrollWindow] = useState(createScrollWindow);
  const scrollView = useRef<ScrollView>(null);
  const offset = useRef(0);
  const topHeight = useRef(0);
  const bodyTop = useRef(0);
  const currentTab = useRef(0);

  /** The rows measure their offset from the top of the tabs. */
  const updateRows = () => scrollWindow.scrollTo(offset.current - bodyTop.current);

  return {
    scrollView,
    scrollWindow,
    showTab(index: number) {
      currentTab.current = index;
      // The new tab starts right below the sticky titles.
      if (offset.current > topHeight.current) scrollView.current?.scrollTo({ animated: false, y: topHeight.current });
    },
    followScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
      const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
      offset.current = contentOffset.y;
      updateRows();
      const isNearEnd = layoutMeasurement.height + contentOffset.y >= contentSize.height - END_DISTANCE;
      if (isNearEnd) onNearEnd(currentTab.current);
    },
    measureTop({ nativeEvent }: LayoutChangeEvent) {
      topHeight.current = nativeEvent.layout.height;
    },
    measureBody({ nativeEvent }: LayoutChangeEvent) {
      bodyTop.current = nativeEvent.layout.y;
      updateRows();
    },
  };
}
