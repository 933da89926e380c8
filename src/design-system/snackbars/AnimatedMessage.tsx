import { useEffect, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import type { SnackbarMessage } from '@/store/messages/snackbarSlice';

import { SNACKBAR_HEIGHT } from './Snackbar';
import { useSnackbarPlace } from './useSnackbarPlace';

const SLOT_HEIGHT = 60;
const ENTRANCE = 100;
const TIMING = { duration: 500 };

type AnimatedMessageProps = {
  /** The place in its stack: 0 is the newest. */
  index: number;
  position: SnackbarMessage['position'];
  children: ReactNode;
};

/** Brings a card in from the window's edge and moves it on when a newer one takes its place. */
export function AnimatedMessage({ index, position, children }: AnimatedMessageProps) {
  const { height } = useWindowDimensions();
  const place = useSnackbarPlace(position);
  const towardsEdge = position === 'top' ? -1 : 1;
  const slot = -towardsEdge * index * SLOT_HEIGHT;
  const presence = useSharedValue(0);
  const offset = useSharedValue(slot + towardsEdge * ENTRANCE);

  useEffect(() => presence.set(withTiming(1, TIMING)), [presence]);
  useEffect(() => offset.set(withTiming(slot, TIMING)), [offset, slot]);

  const movement = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [{ translateY: offset.get() }, { scale: presence.get() }],
  }));
  // The layer is as large as the window, but the card has to grow out of itself.
  const transformOrigin = `50% ${height - place - SNACKBAR_HEIGHT / 2}px`;

  return (
    // As a style it would be lost on animated views in browsers, and the layer would take every press.
    <Animated.View
      pointerEvents="box-none"
      style={[StyleSheet.absoluteFill, { transformOrigin, zIndex: 1000 - index }, movement]}
    >
      {children}
    </Animated.View>
  );
}
