import type { ReactNode } from 'react';
import { StyleSheet, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';

import { useSlideUp, type SlidingOptions } from './useSlideUp';

type AnimatedFilterShortcutsProps = SlidingOptions & { children: ReactNode; onLayout?: ViewProps['onLayout'] };

/** The part of a header that can slide away ahead of the rest. */
export function AnimatedFilterShortcuts({ children, onLayout, ...sliding }: AnimatedFilterShortcutsProps) {
  const { slide, view } = useSlideUp(sliding);
  return (
    <Animated.View onLayout={onLayout} ref={view} style={[styles.row, slide]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ row: { backgroundColor: 'white' } });
