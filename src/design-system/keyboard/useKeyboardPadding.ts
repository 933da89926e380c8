import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { softKeyboard } from '@/platform/softKeyboard';

const DURATION_MS = 200;

/**
 * Style of an animated view that keeps its content above the keyboard. Its movement draws nothing anew.
 * `spaceBelow` is what lies below the content anyway and may be covered; the safe area's inset when absent.
 */
export function useKeyboardPadding(spaceBelow?: number) {
  const { bottom } = useSafeAreaInsets();
  const covered = spaceBelow ?? bottom;
  const padding = useSharedValue(0);

  useEffect(
    () =>
      softKeyboard.watchHeight((height) => {
        padding.set(withTiming(height && Math.max(0, height - covered), { duration: DURATION_MS }));
      }),
    [covered, padding],
  );

  return useAnimatedStyle(() => ({ paddingBottom: padding.get() }));
}
