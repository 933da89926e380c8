import { G, Line, Text } from 'react-native-svg';

import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { fontConfig } from '@/design-system/theme/typography';

export type Tick = { at: number; label: string };

type ChartAxisProps = {
  ticks: readonly Tick[];
  range: readonly [number, number];
  /** The line's distance from the chart's top, or from its left edge when it is vertical. */
  offset: number;
  isVertical?: boolean;
};

const { fontFamily, fontSize } = fontConfig.bodyXS;
const LABEL_GAP = 8;

export function ChartAxis({ ticks, range: [start, end], offset, isVertical = false }: ChartAxisProps) {
  const { gray } = useCustomTheme().colors;
  const line = isVertical
    ? { x1: offset, x2: offset, y1: start, y2: end }
    : { x1: start, x2: end, y1: offset, y2: offset };
  return (
    <G>
      <Line {...line} stroke={gray[300]} />
      {ticks.map(({ at, label }) => (
        <Text
          fill={gray[600]}
          fontFamily={fontFamily}
          fontSize={fontSize}
          key={at}
          textAnchor={isVertical ? 'end' : 'middle'}
          x={isVertical ? offset - LABEL_GAP : at}
          y={isVertical ? at + fontSize / 3 : offset + LABEL_GAP + fontSize}
        >
          {label}
        </Text>
      ))}
    </G>
  );
}
