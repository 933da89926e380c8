import { Children, use, useDeferredValue, useEffect, useRef, useState, type ReactElement } from 'react';
import { StyleSheet, useWindowDimensions, type LayoutChangeEvent } from 'react-native';
import Animated, { useAnimatedScrollHandler } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { CoveredPart } from '@/platform/elements/overlay';
import { afterFrame } from '@/utils/afterFrame';

import { TabsContext } from './TabsContext';

/** Debounce: browsers don't report when a swipe has come to rest. */
const REST_MS = 100;

type TabBodyProps = {
  /** One `TabView` for each tab, in the order of the titles. */
  children: ReactElement | ReactElement[];
  onSwipeIndex?: (index: number) => void;
};

/** The pages of the tabs, side by side. The first render only includes the default page. */
export function TabBody({ children, onSwipeIndex }: TabBodyProps) {
  const { currentIndex, defaultIndex, onTabPress, scrollX, tabsWidth, setTabsWidth, flatlistRef, flexed } =
    use(TabsContext);
  const { width: windowWidth } = useWindowDimensions();
  const areAllRendered = useDeferredValue(true, false);
  const [heights, setHeights] = useState<Record<number, number>>({});
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => () => clearTimeout(rest.current), []);

  // Scrolls to the current page on mount and after a rotation.
  const page = useRef(defaultIndex);
  useEffect(() => {
    page.current = currentIndex;
  }, [currentIndex]);
  useEffect(() => {
    const showPage = () => flatlistRef.current?.scrollTo({ x: page.current * tabsWidth, animated: false });
    showPage();
    // Android scrolls before it lays out the wider pages, and stops at the old end.
    return afterFrame(showPage);
  }, [flatlistRef, tabsWidth]);

  const followSwipe = (offset: number) => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      const index = Math.round(offset / tabsWidth);
      // Between two pages, the member is still holding the body: selecting a tab would scroll it away.
      const isFullPage = Math.abs(offset - index * tabsWidth) < 2;
      if (index === currentIndex || !isFullPage) return;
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
    setHeights((current) => ({ ...current, [index]: height }));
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
          // Without a width, the first page would be as wide as its text until it is measured.
          style={{ width: tabsWidth || windowWidth }}
        >
          {(areAllRendered || index === defaultIndex) && view}
        </CoveredPart>
      ))}
    </Animated.ScrollView>
  );
}

const styles = StyleSheet.create({ pages: { alignItems: 'flex-start' }, flexed: { flex: 1 } });
