import { useEffect, useRef, useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
  type AnimatedStyle,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { FLOATING_ACTION_BUTTON_SIZE, MAX_BORDER_RADIUS } from '@/constants/layout';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { useReduceMotion } from '@/platform/reduceMotion';

import { QuorvelIcon } from '../../icons/QuorvelIcon';
import { DebouncedPressable, type DebouncedPressableProps } from '../../pressables/DebouncedPressable';
import { Text } from '../../text/Text';
import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { getFloatingColors, type FloatingButtonVariant } from './floatingColors';

const MARGIN = 8;
/** Width of the expanded button without its label. */
const SPACE_BESIDE_LABEL = 70;

const TIMES = { initialPause: 1000, scaleUp: 600, expand: 600, holdPause: 6000, collapse: 400 };

type AnimatedFloatingActionButtonProps = Pick<DebouncedPressableProps, 'accessibilityLabel' | 'onPress'> & {
  /** Shown while the button is expanded. */
  label: string;
  name?: string;
  variant?: FloatingButtonVariant;
  /** Shows the button, starting with its intro. */
  isContentFullyLoaded: boolean;
  /** Receives the function that collapses the button, which the parent calls on each scroll. */
  onScroll?: (collapse: () => void) => void;
  /** Overrides the position, for a button that moves with the screen's own bar. */
  bottomPositionStyle?: StyleProp<AnimatedStyle<ViewStyle>>;
};

/** A round floating button with an intro: it scales in, expands to show its label, and collapses again. */
export function AnimatedFloatingActionButton({
  label,
  name = 'SparkleFill',
  variant = 'primary',
  accessibilityLabel = 'wine insights',
  onPress,
  isContentFullyLoaded,
  onScroll,
  bottomPositionStyle,
}: AnimatedFloatingActionButtonProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { fill, color } = getFloatingColors(theme, variant);
  const { height } = useTabBarVisibility();
  const isMotionReduced = useReduceMotion();

  // Browsers report whole points only, and truncate a label that is half a point short.
  const [labelWidth, setLabelWidth] = useState(0);
  const [isShown, setIsShown] = useState(false);
  if (!isShown && isContentFullyLoaded && labelWidth) setIsShown(true);

  const scale = useSharedValue(0);
  const width = useSharedValue(FLOATING_ACTION_BUTTON_SIZE);
  const isOpen = useRef(false);
  const openWidth = labelWidth + SPACE_BESIDE_LABEL;

  useEffect(() => {
    onScroll?.(() => {
      if (!isOpen.current) return;
      isOpen.current = false;
      width.set(withTiming(FLOATING_ACTION_BUTTON_SIZE, getTiming(TIMES.collapse / 2)));
    });
  }, [onScroll, width]);

  useEffect(() => {
    if (!isShown) return;
    if (isMotionReduced) {
      scale.set(1);
      return;
    }
    const setOpen = (isOpenNow: boolean) => {
      isOpen.current = isOpenNow;
    };
    const open = (isFinished?: boolean) => {
      'worklet';
      if (!isFinished) return;
      scheduleOnRN(setOpen, true);
      width.set(
        withSequence(
          withTiming(openWidth, getTiming(TIMES.expand, 1.5)),
          withDelay(
            TIMES.holdPause,
            withTiming(FLOATING_ACTION_BUTTON_SIZE, getTiming(TIMES.collapse), (hasClosed) => {
              if (hasClosed) scheduleOnRN(setOpen, false);
            }),
          ),
        ),
      );
    };
    scale.set(withDelay(TIMES.initialPause, withTiming(1, getTiming(TIMES.scaleUp), open)));
    // The intro runs once.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [isShown]);

  const scaleStyle = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const widthStyle = useAnimatedStyle(() => ({ width: width.get() }));
  const labelStyle = useAnimatedStyle(() => ({
    opacity: interpolate(width.get(), [FLOATING_ACTION_BUTTON_SIZE, openWidth], [0, 1], 'clamp'),
  }));

  const labelText = (
    <Text color={color} numberOfLines={1} variant="button">
      {label}
    </Text>
  );

  return (
    <Animated.View
      pointerEvents="box-none"
      style={[styles.container, { bottom: isMotionReduced ? 0 : height }, bottomPositionStyle]}
    >
      <View aria-hidden pointerEvents="none" style={styles.measure}>
        <View onLayout={({ nativeEvent }) => setLabelWidth(Math.floor(nativeEvent.layout.width) + 1)}>{labelText}</View>
      </View>
      {isShown && (
        <Animated.View pointerEvents="box-none" style={[styles.corner, scaleStyle]}>
          <Animated.View style={[styles.pill, widthStyle]}>
            <DebouncedPressable
              accessibilityLabel={accessibilityLabel}
              onPress={onPress}
              style={[styles.button, { backgroundColor: fill }]}
            >
              <View style={styles.content}>
                <View style={styles.icon}>
                  <QuorvelIcon color={color} name={name} size={24} />
                </View>
                <Animated.View style={[{ width: labelWidth }, labelStyle]}>{labelText}</Animated.View>
              </View>
            </DebouncedPressable>
          </Animated.View>
        </Animated.View>
      )}
    </Animated.View>
  );
}

function getTiming(duration: number, bounciness = 1) {
  'worklet';
  return { duration, easing: Easing.elastic(bounciness) };
}

const CORNER = FLOATING_ACTION_BUTTON_SIZE + 2 * MARGIN;

const getStyles = themed(({ spacing }) => ({
  container: { height: CORNER, position: 'absolute', right: 0, width: '100%' },
  // On narrow screens a large label is truncated.
  measure: {
    alignItems: 'flex-start',
    left: 0,
    opacity: 0,
    position: 'absolute',
    right: SPACE_BESIDE_LABEL + 2 * MARGIN,
  },
  // The button scales from the centre of its round form, and expands to the left.
  corner: { height: CORNER, position: 'absolute', right: 0, width: CORNER },
  pill: { height: FLOATING_ACTION_BUTTON_SIZE, position: 'absolute', right: MARGIN, top: MARGIN },
  button: { borderRadius: MAX_BORDER_RADIUS, boxShadow: '0 2px 3px rgba(0, 0, 0, 0.3)', flex: 1 },
  content: {
    alignItems: 'center',
    borderRadius: MAX_BORDER_RADIUS,
    flex: 1,
    flexDirection: 'row',
    overflow: 'hidden',
  },
  icon: { alignItems: 'center', marginRight: -spacing.base, width: FLOATING_ACTION_BUTTON_SIZE },
}));
