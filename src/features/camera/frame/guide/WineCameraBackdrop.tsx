import { useEffect, useRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { Easing, useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import type { RectangularGuide } from './getRectangularGuide';
import { getCornerMarks, getMaskPath } from './maskPaths';

const AnimatedPath = Animated.createAnimatedComponent(Path);

const DEFAULT_RECTANGLE: RectangularGuide = { x: 16, y: 39, width: 328, height: 466, radius: 12 };
const MOVE = { duration: 300, easing: Easing.elastic(1) };

type WineCameraBackdropProps = { rectangle?: RectangularGuide; isBarcodeMode?: boolean };

/** Dims the preview outside the guide, and marks the guide's corners. */
export function WineCameraBackdrop({ rectangle = DEFAULT_RECTANGLE, isBarcodeMode }: WineCameraBackdropProps) {
  const { colors } = useCustomTheme();
  const window = useWindowDimensions();
  const { y, height } = rectangle;
  const top = useSharedValue(y);
  const holeHeight = useSharedValue(height);

  const lastMode = useRef(isBarcodeMode);
  useEffect(() => {
    // Animates only changes of the mode: while the screen is resized, each step would restart the animation, and the
    // hole would lag behind the marks.
    const place = (to: number) => (lastMode.current === isBarcodeMode ? to : withTiming(to, MOVE));
    top.set(place(y));
    holeHeight.set(place(height));
    lastMode.current = isBarcodeMode;
  }, [height, holeHeight, isBarcodeMode, top, y]);

  const mask = useAnimatedProps(() => ({
    d: getMaskPath(window, { ...rectangle, y: top.get(), height: holeHeight.get() }),
  }));

  return (
    <Svg aria-hidden height="100%" style={styles.cover} width="100%">
      <AnimatedPath animatedProps={mask} fill={`${colors.black}cc`} />
      <Path d={getCornerMarks(rectangle)} fill="none" stroke={colors.white} strokeWidth={6} />
    </Svg>
  );
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
