import type { BottomTabBarProps } from 'expo-router/js-tabs';
import { StyleSheet } from 'react-native';
import Animated, { ReduceMotion, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';

import { useReduceMotion } from '@/platform/reduceMotion';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';

import { TabBar } from './TabBar';

const HIDDEN_OFFSET = 100;
/** From here on the bar is transparent, so that its border doesn't remain visible at the screen's edge. */
const FADED_OFFSET = 80;

function FloatingTabBar(props: BottomTabBarProps) {
  const { isVisible, setHeight } = useTabBarVisibility();

  const offset = useDerivedValue(() =>
    withTiming(isVisible.get() ? 0 : HIDDEN_OFFSET, { duration: 100, reduceMotion: ReduceMotion.Never }),
  );
  const position = useAnimatedStyle(() => ({
    transform: [{ translateY: offset.get() }],
    opacity: offset.get() < FADED_OFFSET ? 1 : 0,
  }));

  return (
    <Animated.View
      style={[styles.floating, position]}
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
    >
      <TabBar {...props} />
    </Animated.View>
  );
}

/** Floats over the screens and hides while the member scrolls down. With reduced motion it is fixed below them. */
export const BottomTabBar = (props: BottomTabBarProps) =>
  useReduceMotion() ? <TabBar {...props} /> : <FloatingTabBar {...props} />;

const styles = StyleSheet.create({
  floating: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    zIndex: 1000,
    backgroundColor: 'white',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: 'rgba(0,0,0,0.3)',
  },
});
