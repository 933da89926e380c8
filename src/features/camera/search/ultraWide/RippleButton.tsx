import { useEffect } from 'react';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type RippleButtonProps = { x: number; y: number; size?: number };

/** Shows where the member has set the focus. */
export function RippleButton({ x, y, size = 56 }: RippleButtonProps) {
  const styles = getStyles(useCustomTheme());
  const outline = useSharedValue(0);
  const disc = useSharedValue(0);

  useEffect(() => {
    if (x && y) outline.set(withSequence(withTiming(1, { duration: 20 }), withTiming(0, { duration: 1500 })));
    disc.set(withDelay(50, withSequence(withTiming(0.6, { duration: 250 }), withTiming(0, { duration: 1000 }))));
  }, [disc, outline, x, y]);

  const outlineStyle = useAnimatedStyle(() => ({ opacity: outline.get() }));
  const discStyle = useAnimatedStyle(() => ({ opacity: disc.get() }));
  if (!x || !y) return null;

  const place = { height: size, left: x - size / 2, top: y - size / 2, width: size };
  return (
    <>
      <Animated.View style={[styles.circle, styles.outline, place, outlineStyle]} />
      <Animated.View style={[styles.circle, styles.disc, place, discStyle]} />
    </>
  );
}

const getStyles = themed(({ colors }) => ({
  circle: { borderRadius: 99, pointerEvents: 'none', position: 'absolute', zIndex: 100 },
  outline: { borderColor: colors.white, borderWidth: 1 },
  disc: { backgroundColor: colors.white },
}));
