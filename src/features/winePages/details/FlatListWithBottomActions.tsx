import { useRef, type ReactNode, type Ref } from 'react';
import { FlatList, View, type FlatListProps, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { CLIPPED } from '@/platform/browser/clipped';
import { useReduceMotion } from '@/platform/reduceMotion';

import { BAR_SPRING, getScrollDirection } from './scrollSteps';

type FlatListWithBottomActionsProps<Item> = FlatListProps<Item> & {
  actions: ReactNode;
  addSafeArea?: boolean;
  ref?: Ref<FlatList<Item>>;
};

/** A list with a bottom bar, which hides while the member scrolls down. */
export function FlatListWithBottomActions<Item>({
  actions,
  addSafeArea = false,
  onScroll,
  ...list
}: FlatListWithBottomActionsProps<Item>) {
  const styles = getStyles(useCustomTheme());
  const { bottom } = useSafeAreaInsets();
  const isMotionReduced = useReduceMotion();
  const height = useSharedValue(0);
  const isVisible = useSharedValue(true);
  const lastOffset = useRef(0);

  const follow = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    onScroll?.(event);
    if (isMotionReduced) return;
    const { y } = event.nativeEvent.contentOffset;
    const step = getScrollDirection(lastOffset.current, y);
    if (!step) return;
    lastOffset.current = y;
    isVisible.set(step === 'up');
  };

  const place = useAnimatedStyle(() => ({
    transform: [{ translateY: withSpring(isVisible.get() ? 0 : height.get(), BAR_SPRING) }],
  }));

  return (
    <View style={styles.area}>
      <FlatList {...list} onScroll={follow} scrollEventThrottle={isMotionReduced ? 0 : 16} />
      <View pointerEvents="box-none" style={styles.place}>
        <Animated.View
          // The keyboard can focus the buttons while the bar is hidden.
          onFocus={() => isVisible.set(true)}
          onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}
          style={[styles.bar, addSafeArea && { paddingBottom: bottom }, place]}
        >
          {actions}
        </Animated.View>
      </View>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  area: { flex: 1 },
  // Clips the hidden bar. If this clipped the list too, browsers would load no photo before it is visible.
  place: { bottom: 0, left: 0, overflow: CLIPPED, position: 'absolute', right: 0, zIndex: 1000 },
  bar: {
    backgroundColor: colors.white,
    borderTopColor: 'rgba(0, 0, 0, 0.1)',
    borderTopWidth: spacing.hairline,
  },
}));
