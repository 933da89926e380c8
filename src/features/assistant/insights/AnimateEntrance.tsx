import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { Keyframe } from 'react-native-reanimated';

const DISTANCE = 50;

const inPlace = { opacity: 1, transform: [{ translateY: 0 }] };

/** Where the content comes from. */
const ORIGINS = {
  fadeIn: { opacity: 0, transform: [{ translateY: 0 }] },
  flyFadeInFromTop: { opacity: 0, transform: [{ translateY: -DISTANCE }] },
};

type AnimateEntranceProps = {
  animationType: keyof typeof ORIGINS;
  delay?: number;
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Lets its content appear a while after it was drawn. The room for it is there from the start. */
export const AnimateEntrance = ({
  animationType,
  delay = 0,
  duration = 500,
  style,
  children,
}: AnimateEntranceProps) => (
  <Animated.View
    entering={new Keyframe({ 0: ORIGINS[animationType], 100: inPlace }).duration(duration).delay(delay)}
    style={style}
  >
    {children}
  </Animated.View>
);
