import { use } from 'react';
import type { LayoutRectangle } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { TabsContext } from './TabsContext';

/** A line under the current title that slides and stretches with the body. */
export function TabIndicator({ tabs }: { tabs: LayoutRectangle[] }) {
  const styles = getStyles(useCustomTheme());
  const { currentIndex, scrollX, tabsWidth } = use(TabsContext);

  // Not inside the animation: the React Compiler would move the callbacks out of it, and phones would throw.
  const starts = tabs.map(({ x }) => x);
  const widths = tabs.map(({ width }) => width);

  const place = useAnimatedStyle(() => {
    // Before the body is measured there is nothing to follow.
    if (tabs.length < 2 || !tabsWidth) {
      const { x, width } = tabs[Math.min(currentIndex, tabs.length - 1)]!;
      return { left: x, width };
    }
    const offsets = tabs.map((_, index) => index * tabsWidth);
    const follow = (values: number[]) => interpolate(scrollX.get(), offsets, values, 'clamp');
    return { left: follow(starts), width: follow(widths) };
  });

  return <Animated.View style={[styles.line, place]} />;
}

const getStyles = themed(({ colors }) => ({
  line: { backgroundColor: colors.black, bottom: -1, height: 2, position: 'absolute' },
}));
