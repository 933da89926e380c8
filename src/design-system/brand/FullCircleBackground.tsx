import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { useCustomTheme } from '../theme/useCustomTheme';

type FullCircleBackgroundProps = { radius?: number; color?: string; style?: StyleProp<ViewStyle> };

export default function FullCircleBackground({ radius = 12, color, style }: FullCircleBackgroundProps) {
  const { colors } = useCustomTheme();
  const diameter = 2 * radius;
  return (
    <Svg height={diameter} style={style} viewBox={`0 0 ${diameter} ${diameter}`} width={diameter}>
      <Circle cx={radius} cy={radius} fill={color || colors.green[50]} r={radius} />
    </Svg>
  );
}
