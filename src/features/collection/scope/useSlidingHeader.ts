import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { useAnimatedTabs } from '@/navigation/tabBar/useAnimatedTabs';
import { useReduceMotion } from '@/platform/reduceMotion';

import { followHeaderJump, followHeaderScroll, initialHeaderScroll } from './headerScroll';
import type { SlidingHandle } from './useSlideUp';

/** Lets a header slide away as the list below it scrolls. The list moves with it and keeps its height all the time. */
export function useSlidingHeader() {
  const { handleJump, handleScroll } = useAnimatedTabs();
  const isMotionReduced = useReduceMotion();
  const header = useRef<SlidingHandle>(null);
  const scroll = useRef(initialHeaderScroll);
  const [headerHeight, setHeaderHeight] = useState(0);
  const listTopMargin = useSharedValue<number | undefined>(undefined);
  const listPosition = useAnimatedStyle(() => {
    const margin = listTopMargin.get();
    // Before the header is measured the list would show behind it and then jump.
    return {
      opacity: margin === undefined ? 0 : 1,
      transform: [{ translateY: isMotionReduced ? headerHeight : (margin ?? 0) }],
    };
  });

  const place = (height: number) => {
    header.current?.scrollY.set(scroll.current.hidden);
    listTopMargin.set(height - Math.min(scroll.current.hidden, height));
  };

  const move = (next: typeof initialHeaderScroll) => {
    const hasMoved = next.hidden !== scroll.current.hidden;
    scroll.current = next;
    if (hasMoved) place(headerHeight);
  };

  const measureHeader = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    header.current?.containerHeight.set(layout.height);
    setHeaderHeight(layout.height);
    place(layout.height);
  };

  const followScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    handleScroll(event);
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
    move(
      followHeaderScroll(scroll.current, {
        contentOffset: contentOffset.y,
        contentHeight: contentSize.height,
        viewportHeight: layoutMeasurement.height,
        headerHeight,
      }),
    );
  };

  const followJump = (contentOffset: number) => {
    handleJump(contentOffset);
    move(followHeaderJump(scroll.current, contentOffset));
  };

  return { header, headerHeight, isMotionReduced, listPosition, measureHeader, followScroll, followJump };
}
