import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

type AnimateHeightProps = {
  children: ReactNode;
  hide?: boolean;
  hideHeight?: number;
  initialHeight?: number;
  /** The edge that the content stays attached to. */
  enterFrom?: 'top' | 'bottom';
  transitionType?: 'timing' | 'spring';
  delay?: number;
  onHeightDidAnimate?: (height: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** Animates its height to that of its content. */
export function AnimateHeight({
  children,
  hide = false,
  hideHeight = 0,
  initialHeight = 0,
  enterFrom = 'top',
  transitionType = 'timing',
  delay = 0,
  onHeightDidAnimate,
  style,
}: AnimateHeightProps) {
  const [contentHeight, setContentHeight] = useState(initialHeight);
  const height = useSharedValue(hide ? hideHeight : initialHeight);
  const target = hide ? hideHeight : contentHeight;
  // `height` itself can't be compared: when an animation has only just begun, it still has the old value.
  const lastTarget = useRef(hide ? hideHeight : initialHeight);

  useEffect(() => {
    if (lastTarget.current === target) return;
    lastTarget.current = target;
    const animate = transitionType === 'spring' ? withSpring : withTiming;
    const report = (isFinished?: boolean) => {
      'worklet';
      if (isFinished && onHeightDidAnimate) scheduleOnRN(onHeightDidAnimate, target);
    };
    height.set(withDelay(delay, animate(target, undefined, report)));
    // A new callback alone starts no animation.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [delay, height, target, transitionType]);

  const heightStyle = useAnimatedStyle(() => ({ height: height.get() }));
  const isClipped = hide || contentHeight !== 0;

  return (
    <Animated.View style={[styles.frame, isClipped && styles.clipped, heightStyle, style]}>
      <View
        aria-hidden={hide && !hideHeight}
        onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
        style={[styles.content, enterFrom === 'top' ? styles.fromTop : styles.fromBottom]}
      >
        {children}
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // The absolutely positioned content gives it no width.
  frame: { alignSelf: 'stretch' },
  clipped: { overflow: 'hidden' },
  content: { left: 0, position: 'absolute', right: 0 },
  fromTop: { top: 0 },
  fromBottom: { bottom: 0 },
});
