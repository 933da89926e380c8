import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { softKeyboard } from '@/platform/softKeyboard';

const DURATION_MS = 200;

/** Style of an animated view that keeps its content right above the keyboard. Its movement draws nothing anew. */
export function useKeyboardPadding() {
  const { bottom } = useSafeAreaInsets();
  const padding = useSharedValue(0);

  useEffect(
    () =>
      softKeyboard.watchHeight((height) => {
        padding.set(withTiming(softKeyboard.getFooterPadding(height, bottom), { duration: DURATION_MS }));
      }),
    [bottom, padding],
  );

  return useAnimatedStyle(() => ({ paddingBottom: padding.get() }));
}
