import type { ReactNode } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';

import { useSlideUp, type SlidingOptions } from './useSlideUp';

type AnimatedHeaderContainerProps = SlidingOptions & {
  children: ReactNode;
  onLayout?: ViewProps['onLayout'];
  zIndex?: number;
  backgroundColor?: string;
};

/** Covers the top of a list and slides away as the list scrolls. */
export function AnimatedHeaderContainer({
  children,
  onLayout,
  zIndex = 10,
  backgroundColor = 'white',
  ...sliding
}: AnimatedHeaderContainerProps) {
  const { slide, view } = useSlideUp(sliding);
  return (
    <Animated.View onLayout={onLayout} ref={view} style={[styles.container, { backgroundColor, zIndex }, slide]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ container: { left: 0, position: 'absolute', right: 0, top: 0 } });
