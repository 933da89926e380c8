import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, type LayoutChangeEvent, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import { useAnimatedTabs } from '@/navigation/tabBar/useAnimatedTabs';
import { useReduceMotion } from '@/platform/reduceMotion';

import { followHeaderJump, followHeaderScroll, initialHeaderScroll } from './headerScroll';
import type { SlidingHandle } from './useSlideUp';

/** Slides a header away as the list below it scrolls. The list moves along and keeps its height. */
export function useSlidingHeader() {
  const { handleJump, handleScroll } = useAnimatedTabs();
  const isMotionReduced = useReduceMotion();
  const header = useRef<SlidingHandle>(null);
  const scroll = useRef(initialHeaderScroll);
  const [headerHeight, setHeaderHeight] = useState(0);
  /** How far the list has followed the header upwards. */
  const listRise = useSharedValue(0);
  const listSlide = useAnimatedStyle(() => ({
    transform: [{ translateY: isMotionReduced ? 0 : -listRise.get() }],
  }));
  const listPosition = [
    styles.list,
    // Before the header is measured, the list would show behind it and then jump.
    { bottom: -headerHeight, opacity: headerHeight ? 1 : 0, top: headerHeight },
    listSlide,
  ];

  const applyScroll = (height: number) => {
    header.current?.scrollY.set(scroll.current.hidden);
    listRise.set(Math.min(scroll.current.hidden, height));
  };

  const move = (next: typeof initialHeaderScroll) => {
    const hasMoved = next.hidden !== scroll.current.hidden;
    scroll.current = next;
    if (hasMoved) applyScroll(headerHeight);
  };

  const updateHeight = (height: number) => {
    header.current?.containerHeight.set(height);
    setHeaderHeight(height);
    applyScroll(height);
  };

  const measureHeader = ({ nativeEvent: { layout } }: LayoutChangeEvent) => updateHeight(layout.height);

  // `onLayout` fires only after the first frame, which would show no list yet.
  const measureBeforePaint = useEffectEvent(() => {
    const height = header.current?.view.current?.getBoundingClientRect().height;
    if (height) updateHeight(height);
  });
  useLayoutEffect(() => measureBeforePaint(), []);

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

  const followProgrammaticScroll = (contentOffset: number) => {
    handleJump(contentOffset);
    move(followHeaderJump(scroll.current, contentOffset));
  };

  return { header, headerHeight, isMotionReduced, listPosition, measureHeader, followScroll, followProgrammaticScroll };
}

const styles = StyleSheet.create({ list: { left: 0, position: 'absolute', right: 0 } });
