import { useEffect } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useReduceMotion } from '@/platform/reduceMotion';

const PULSE = { duration: 500, easing: Easing.inOut(Easing.ease) };
const DELAYS_MS = [0, 200, 400];

const DOT = '.';
const LABEL = 'loading';

type DotProps = { delay: number; color: string; size: number };

function Dot({ delay, color, size }: DotProps) {
  const isMotionReduced = useReduceMotion();
  const opacity = useSharedValue(0);
  useEffect(() => {
    opacity.set(isMotionReduced ? 1 : withDelay(delay, withRepeat(withTiming(1, PULSE), -1, true)));
  }, [delay, isMotionReduced, opacity]);
  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.Text allowFontScaling={false} style={[{ color, fontSize: size }, style]}>
      {DOT}
    </Animated.Text>
  );
}

type DotDotDotAnimationProps = { primaryColor?: string; size?: number; style?: StyleProp<ViewStyle> };

export function DotDotDotAnimation({ primaryColor = '#000', size = 24, style }: DotDotDotAnimationProps) {
  return (
    <View
      accessibilityLabel={LABEL}
      accessibilityRole="progressbar"
      accessible
      style={[getStyles(useCustomTheme()).row, style]}
    >
      {DELAYS_MS.map((delay) => (
        <Dot key={delay} color={primaryColor} delay={delay} size={size} />
      ))}
    </View>
  );
}

const getStyles = themed(() => ({ row: { alignItems: 'center', flexDirection: 'row' } }));
