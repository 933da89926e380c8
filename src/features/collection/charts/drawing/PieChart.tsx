import { arc, pie, type PieArcDatum } from 'd3-shape';
import { StyleSheet, View } from 'react-native';
import Svg, { G, Path, Text } from 'react-native-svg';

import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { fontConfig } from '@/design-system/theme/typography';

import { fromDarkest } from './chartColors';
import { CHART_HEIGHT } from '../ChartPanel';
import type { Slice } from '../chartRows';
import { useColumnWidth } from '../useColumnWidth';
import { fitSliceLabel } from './fitSliceLabel';

type PieChartProps = {
  data: readonly Slice[];
  height?: number;
  width?: number;
  innerRadius?: number;
  /** In degrees. */
  padAngle?: number;
};

const MARGIN = 10;
/** Between the inner radius and the labels. */
const LABEL_GAP = 25;
const RADIAN = 180 / Math.PI;
const { fontFamily, fontSize } = fontConfig.bodySmall;

const getMiddle = ({ startAngle, endAngle }: PieArcDatum<Slice>) => ((startAngle + endAngle) / 2) * RADIAN;

export function PieChart({ data, height = CHART_HEIGHT, width, innerRadius = 0, padAngle = 0 }: PieChartProps) {
  const { colors } = useCustomTheme();
  const columnWidth = useColumnWidth();
  const chartWidth = width ?? columnWidth;
  const outerRadius = Math.min(chartWidth, height) / 2 - MARGIN;

  const slices = pie<Slice>()
    .value(({ y }) => y)
    .sort(null)
    .padAngle(padAngle / RADIAN)([...data]);
  const ring = arc<PieArcDatum<Slice>>().innerRadius(innerRadius).outerRadius(outerRadius);
  const color = fromDarkest(data.length);

  return (
    <View
      accessibilityLabel={data.map(({ x, y }) => `${x} ${y}`).join(', ')}
      accessibilityRole="image"
      accessible
      style={styles.chart}
    >
      <Svg height={height} width={chartWidth}>
        <G x={chartWidth / 2} y={height / 2}>
          {slices.map((slice, index) => {
            const middle = getMiddle(slice);
            // Labels on the left half are flipped, so that none is upside down.
            const isLeft = middle > 180;
            const label = fitSliceLabel(slice.data.x, {
              angle: slice.endAngle - slice.startAngle,
              gap: (padAngle / RADIAN) * outerRadius,
              radii: [innerRadius + LABEL_GAP, outerRadius],
              fontSize,
            });
            return (
              <G key={slice.data.x}>
                <Path d={ring(slice) ?? ''} fill={color(index)} />
                {label && (
                  <Text
                    fill={colors.white}
                    fontFamily={fontFamily}
                    fontSize={fontSize}
                    textAnchor={isLeft ? 'end' : 'start'}
                    transform={`rotate(${middle + (isLeft ? 90 : -90)})`}
                    x={isLeft ? -label.start : label.start}
                    y={fontSize / 3}
                  >
                    {label.text}
                  </Text>
                )}
              </G>
            );
          })}
        </G>
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ chart: { alignSelf: 'center' } });
