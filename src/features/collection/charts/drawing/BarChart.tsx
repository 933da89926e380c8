import { scaleLinear, scalePoint } from 'd3-scale';
import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';

import { Text } from '@/design-system/text/Text';
import { Spacing } from '@/design-system/theme/spacing';

import { ChartAxis } from './ChartAxis';
import { fromLightest } from './chartColors';
import { CHART_HEIGHT } from '../ChartPanel';
import type { Bar } from '../chartRows';
import { useColumnWidth } from '../useColumnWidth';

type BarChartProps = {
  /** From the bottom up. */
  barProps: { data: readonly Bar[] };
  chartProps?: { height?: number; width?: number };
  axisProps?: { tickCount?: number };
  hideAxis?: boolean;
};

const THICKNESS = 16;
const DOMAIN_PADDING = 30;
const PADDING_RIGHT = 30;
const AXIS_OFFSET = 30;
/** Of a bar with its label. */
const ROW_HEIGHT = 40;

/** High enough that rows don't overlap. */
export const getBarChartHeight = (bars: number) => Math.max(CHART_HEIGHT, (bars - 1) * ROW_HEIGHT + 2 * DOMAIN_PADDING);

export function BarChart({ barProps: { data }, chartProps = {}, axisProps = {}, hideAxis = false }: BarChartProps) {
  const columnWidth = useColumnWidth();
  const { height = CHART_HEIGHT, width = columnWidth } = chartProps;

  const centre = scalePoint(data.keys(), [height - DOMAIN_PADDING, DOMAIN_PADDING]);
  const length = scaleLinear()
    .domain([0, Math.max(...data.map(({ count }) => count)) || 1])
    .range([0, width - PADDING_RIGHT - DOMAIN_PADDING]);
  const color = fromLightest(data.length);
  const rows = data.map(({ content, count }, index) => {
    const amount = Math.round(count);
    return {
      content,
      amount,
      label: `${content} ${amount}`,
      top: (centre(index) ?? 0) - THICKNESS * 1.5,
      bar: { backgroundColor: color(index), width: length(count) },
    };
  });

  return (
    <View style={{ height, width }}>
      {/* Screen readers follow this order. */}
      {rows.reverse().map(({ content, amount, label, top, bar }) => (
        <View accessibilityLabel={label} accessible key={content} style={[styles.row, { top }]}>
          <View style={styles.label}>
            <Text allowFontScaling={false} numberOfLines={1} style={styles.name} variant="bodyXS">
              {content}
            </Text>
            <Text allowFontScaling={false} numberOfLines={1} style={styles.amount} variant="bodyXS">
              {amount}
            </Text>
          </View>
          <View style={[styles.bar, bar]} />
        </View>
      ))}
      {!hideAxis && (
        <Svg height={height} style={StyleSheet.absoluteFill} width={width}>
          <ChartAxis
            offset={height - AXIS_OFFSET}
            range={[0, width - PADDING_RIGHT]}
            ticks={length.ticks(axisProps.tickCount).map((tick) => ({ at: length(tick), label: `${tick}` }))}
          />
        </Svg>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { left: 0, position: 'absolute', right: PADDING_RIGHT + DOMAIN_PADDING },
  label: { columnGap: Spacing.tiny, flexDirection: 'row', height: THICKNESS },
  // A long name is truncated, so that the number stays visible.
  name: { flexShrink: 1 },
  amount: { flexShrink: 0 },
  bar: { height: THICKNESS },
});
