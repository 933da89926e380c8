import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { useCustomTheme } from '../theme/useCustomTheme';

/** Two rounded rectangles that overlap in the middle, as one shape. */
const BLOB_PATH =
  'M12 0H22A12 12 0 0 1 34 12V15A12 12 0 0 1 22 27H12A12 12 0 0 1 0 15V12A12 12 0 0 1 12 0Z' +
  'M26 21H36A12 12 0 0 1 48 33V36A12 12 0 0 1 36 48H26A12 12 0 0 1 14 36V33A12 12 0 0 1 26 21Z';

type DashboardIconBackgroundProps = { color?: string; style?: StyleProp<ViewStyle> };

export function DashboardIconBackground({ color, style }: DashboardIconBackgroundProps) {
  const { colors } = useCustomTheme();
  return (
    <Svg style={style} viewBox="0 0 48 48">
      <Path d={BLOB_PATH} fill={color ?? colors.green[50]} />
    </Svg>
  );
}
