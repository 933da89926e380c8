import { useEffect, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import type { SnackbarMessage } from '@/store/messages/snackbarSlice';

const ENTRANCE = 100;
const TIMING = { duration: 500 };

type AnimatedMessageProps = {
  /** Position in the stack: 0 is the newest. */
  index: number;
  /** Height of the newer messages in the stack. */
  distance: number;
  position: SnackbarMessage['position'];
  children: ReactNode;
};

/** Slides a message in from the window's edge, and further in when a newer one arrives. */
export function AnimatedMessage({ index, distance, position, children }: AnimatedMessageProps) {
  const towardsEdge = position === 'top' ? -1 : 1;
  const slot = -towardsEdge * distance;
  const presence = useSharedValue(0);
  const offset = useSharedValue(slot + towardsEdge * ENTRANCE);

  useEffect(() => presence.set(withTiming(1, TIMING)), [presence]);
  useEffect(() => offset.set(withTiming(slot, TIMING)), [offset, slot]);

  const movement = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [{ translateY: offset.get() }, { scale: presence.get() }],
  }));

  return (
    // Browsers ignore `pointerEvents` in the style of animated views: the layer would block presses beside the card.
    <Animated.View pointerEvents="box-none" style={[styles.layer, { [position]: 0, zIndex: 1000 - index }, movement]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ layer: { alignItems: 'center', left: 0, position: 'absolute', right: 0 } });
