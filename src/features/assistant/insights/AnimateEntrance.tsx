import { useEffect, useState, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { Keyframe } from 'react-native-reanimated';

const DISTANCE = 50;

const inPlace = { opacity: 1, transform: [{ translateY: 0 }] };

const ORIGINS = {
  fadeIn: { opacity: 0, transform: [{ translateY: 0 }] },
  flyFadeInFromTop: { opacity: 0, transform: [{ translateY: -DISTANCE }] },
};

type AnimateEntranceProps = {
  animationType: keyof typeof ORIGINS;
  delay?: number;
  duration?: number;
  /** Skips the exit animation, in which the content would cover what replaces it. */
  skipsExit?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Animates its content in after a delay, and out in reverse. The space for it is reserved from the start. */
export function AnimateEntrance({
  animationType,
  delay = 0,
  duration = 500,
  skipsExit = false,
  style,
  children,
}: AnimateEntranceProps) {
  // Content that is removed before it has appeared would only flash up to animate out.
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
