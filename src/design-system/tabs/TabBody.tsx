import { Children, use, useDeferredValue, useEffect, useRef, useState, type ReactElement } from 'react';
import { StyleSheet, useWindowDimensions, type LayoutChangeEvent } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { CoveredPart } from '@/platform/elements/coveringLayer';

import { TabsContext } from './TabsContext';

/** Browsers don't tell when a swipe has come to rest. */
const REST_MS = 100;

type TabBodyProps = {
  /** One `TabView` for each tab, in the order of the titles. */
  children: ReactElement | ReactElement[];
  onSwipeIndex?: (index: number) => void;
};

/** The pages of the tabs, side by side. Only the first one holds up the screen's first drawing. */
export function TabBody({ children, onSwipeIndex }: TabBodyProps) {
  const { currentIndex, defaultIndex, onTabPress, scrollX, tabsWidth, setTabsWidth, flatlistRef, flexed } =
    use(TabsContext);
  const { width: windowWidth } = useWindowDimensions();
  const areAllDrawn = useDeferredValue(true, false);
  const [heights, setHeights] = useState<Record<number, number>>({});
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(rest.current), []);

  // At the start, and after the device was turned.
  const page = useRef(defaultIndex);
  useEffect(() => {
    page.current = currentIndex;
  }, [currentIndex]);
  useEffect(() => {
    flatlistRef.current?.scrollTo({ x: page.current * tabsWidth, animated: false });
  }, [flatlistRef, tabsWidth]);

  const followSwipe = (offset: number) => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      const index = Math.round(offset / tabsWidth);
      // Between two pages it is a finger that rests, and the page would be pulled away from under it.
      const isWholePage = Math.abs(offset - index * tabsWidth) < 2;
      if (index === currentIndex || !isWholePage) return;
      onTabPress(index);
      onSwipeIndex?.(index);
    }, REST_MS);
  };

  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    scrollX.set(contentOffset.x);
    scheduleOnRN(followSwipe, contentOffset.x);
  });

  const measure = (index: number) => (event: LayoutChangeEvent) => {
    const { height } = event.nativeEvent.layout;
    setHeights((known) => ({ ...known, [index]: height }));
  };

  return (
    <Animated.ScrollView
      contentContainerStyle={!flexed && styles.pages}
      horizontal
      onLayout={(event) => setTabsWidth(event.nativeEvent.layout.width)}
      onScroll={onScroll}
      pagingEnabled
      ref={flatlistRef}
      scrollEventThrottle={16}
      showsHorizontalScrollIndicator={false}
      style={flexed ? styles.flexed : { height: heights[currentIndex] }}
    >
      {Children.map(children, (view, index) => (
        <CoveredPart
          isCovered={index !== currentIndex}
          onLayout={flexed ? undefined : measure(index)}
          // Without a width of its own the first page would be as wide as its words until it is measured.
          style={{ width: tabsWidth || windowWidth }}
        >
          {(areAllDrawn || index === defaultIndex) && view}
        </CoveredPart>
      ))}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({ pages: { alignItems: 'flex-start' }, flexed: { flex: 1 } });
