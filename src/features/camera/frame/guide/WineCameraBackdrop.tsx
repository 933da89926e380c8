import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedProps } from 'react-native-reanimated';
import Svg, { Path } from 'react-native-svg';

import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import type { RectangularGuide } from './getRectangularGuide';
import { getCornerMarks, getMaskPath } from './maskPaths';
import type { GuideHole } from './useGuideHole';

const AnimatedPath = Animated.createAnimatedComponent(Path);

const DEFAULT_RECTANGLE: RectangularGuide = { x: 16, y: 39, width: 328, height: 466, radius: 12 };

type WineCameraBackdropProps = {
  rectangle?: RectangularGuide;
  /** For cameras whose guide moves. */
  hole?: GuideHole;
};

/** Dims the preview outside the guide, and marks the guide's corners. */
export function WineCameraBackdrop({ rectangle = DEFAULT_RECTANGLE, hole }: WineCameraBackdropProps) {
  const { colors } = useCustomTheme();
  const window = useWindowDimensions();
  const mask = useAnimatedProps(() => ({
    d: getMaskPath(window, { ...rectangle, ...(hole && { y: hole.y.get(), height: hole.height.get() }) }),
  }));

  return (
    <Svg aria-hidden height="100%" style={styles.cover} width="100%">
      <AnimatedPath animatedProps={mask} fill={`${colors.black}cc`} />
      <Path d={getCornerMarks(rectangle)} fill="none" stroke={colors.white} strokeWidth={6} />
    </Svg>
  );
}

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
