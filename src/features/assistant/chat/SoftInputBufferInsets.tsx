import { useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useKeyboardListeners } from '@/design-system/keyboard/useKeyboardListeners';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

const DURATION_MS = 250;

/** Space between the input and the keyboard or the edge of the screen. */
export function SoftInputBufferInsets() {
  const { spacing } = useCustomTheme();
  const { bottom } = useSafeAreaInsets();
  const { isKeyboardOpen } = useKeyboardListeners();
  const target = isKeyboardOpen ? spacing.largest : bottom;
  const height = useSharedValue(target);

  useEffect(() => {
    height.set(withTiming(target, { duration: DURATION_MS }));
  }, [height, target]);

  const style = useAnimatedStyle(() => ({ height: height.get() }));
  return <Animated.View style={style} />;
}
