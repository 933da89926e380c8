import { useEffect, useState, type ReactNode } from 'react';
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
  /** For what makes room for something else: on its way out it would lie over that. */
  skipsExit?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * Lets its content appear a while after it was drawn, and leave by the way it came. The room for it is there from the
 * start.
 */
export function AnimateEntrance({
  animationType,
  delay = 0,
  duration = 500,
  skipsExit = false,
  style,
  children,
}: AnimateEntranceProps) {
  // What goes before it has appeared would show only to leave.
  const [hasAppeared, setHasAppeared] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasAppeared(true), delay + duration);
    return () => clearTimeout(timer);
  }, [delay, duration]);

  const origin = ORIGINS[animationType];
  return (
    <Animated.View
      entering={new Keyframe({ 0: origin, 100: inPlace }).duration(duration).delay(delay)}
      exiting={hasAppeared && !skipsExit ? new Keyframe({ 0: inPlace, 100: origin }).duration(duration) : undefined}
      style={style}
    >
      {children}
    </Animated.View>
  );
}
