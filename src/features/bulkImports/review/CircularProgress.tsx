import Svg, { Circle } from 'react-native-svg';

import { scaleIconSize } from '@/design-system/icons/iconSizes';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type CircularProgressProps = {
  size?: number;
  strokeWidth?: number;
  color?: string;
  /** 0 to 100 */
  progressPercent: number;
};

export function CircularProgress({ size = 16, strokeWidth = 2, color, progressPercent }: CircularProgressProps) {
  const { colors } = useCustomTheme();
  const side = scaleIconSize(size);
  const radius = (size - strokeWidth) / 2;
  const circumference = 2 * Math.PI * radius;
  const ring = { cx: side / 2, cy: side / 2, r: radius, strokeWidth, fill: 'none' };
  return (
    <Svg height={side} width={side}>
      <Circle {...ring} stroke={colors.gray[200]} />
      <Circle
        {...ring}
        stroke={color ?? colors.primary}
        strokeDasharray={`${circumference} ${circumference}`}
        strokeDashoffset={(circumference * (100 - progressPercent)) / 100}
        strokeLinecap="round"
        transform={`rotate(-90, ${side / 2}, ${side / 2})`}
      />
    </Svg>
  );
}
