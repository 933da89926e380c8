import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

import { createScrollWindow } from '@/design-system/lists/longRows/scrollWindow';

/** How far before its end a tab is told of it. */
const END_DISTANCE = 300;

/** The one scroll of a wine and its tabs, whose titles stay in sight. `onNearEnd` gets the tab whose end is close. */
export function useTabScroll(onNearEnd: (tab: number) => void) {
  /** Tells the rows of the tabs which of them are in sight. */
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
      // Another tab begins right below the pinned titles.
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
