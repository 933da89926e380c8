import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Spacing } from '@/design-system/theme/spacing';
import { useReduceMotion } from '@/platform/reduceMotion';

import { BAR_SPRING, getScrollDirection } from './scrollSteps';

/** Keeps the floating button above the bar, and lowers it when the bar hides. */
export function useFloatingButtonPosition(barHeight: number) {
  const { bottom } = useSafeAreaInsets();
  const isMotionReduced = useReduceMotion();
  const isRaised = useSharedValue(true);
  const lastOffset = useRef(0);

  const raised = barHeight + Spacing.large;
  const lowered = bottom + Spacing.large;
  const bottomPositionStyle = useAnimatedStyle(
    () => ({ bottom: isMotionReduced ? raised : withSpring(isRaised.get() ? raised : lowered, BAR_SPRING) }),
    [isMotionReduced, lowered, raised],
  );

  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    const step = getScrollDirection(lastOffset.current, y);
    // Unlike the bar, this doesn't accumulate small moves: a slow drag leaves the button in place.
    lastOffset.current = y;
    if (step) isRaised.set(step === 'up');
  };
  return { bottomPositionStyle, followScroll, raise: () => isRaised.set(true) };
}
