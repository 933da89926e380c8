import { useEffect, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import type { SnackbarMessage } from '@/store/messages/snackbarSlice';

import { SNACKBAR_HEIGHT } from './Snackbar';
import { useSnackbarPosition } from './useSnackbarPosition';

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
  const { height } = useWindowDimensions();
  const place = useSnackbarPosition(position);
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
  // The layer is as large as the window, but the card has to scale from its own centre. Not "50% 12.5px": React Native
  // misreads fractions there.
  const centre =
    place.top === undefined ? height - place.bottom - SNACKBAR_HEIGHT / 2 : place.top + SNACKBAR_HEIGHT / 2;

  return (
    // Browsers ignore `pointerEvents` in the style of animated views: the layer would block every press.
    <Animated.View
      pointerEvents="box-none"
      style={[StyleSheet.absoluteFill, { transformOrigin: ['50%', centre, 0], zIndex: 1000 - index }, movement]}
    >
      {children}
    </Animated.View>
  );
}
