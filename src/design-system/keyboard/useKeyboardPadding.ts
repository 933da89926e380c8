import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { softKeyboard } from '@/platform/softKeyboard';

const DURATION_MS = 200;

/**
 * Animated style that keeps a view's content above the keyboard, without re-renders. `spaceBelow` is the space below
 * the content that the keyboard may cover; by default the bottom inset.
 */
export function useKeyboardPadding(spaceBelow?: number) {
  const { bottom } = useSafeAreaInsets();
  const covered = spaceBelow ?? bottom;
  const keyboardHeight = useSharedValue(0);

  useEffect(
    () => softKeyboard.watchHeight((height) => keyboardHeight.set(withTiming(height, { duration: DURATION_MS }))),
    [keyboardHeight],
  );

  return useAnimatedStyle(() => {
    const height = keyboardHeight.get();
    return { paddingBottom: height && Math.max(0, height - covered) };
  });
}
