import { scaleLinear, scaleUtc } from 'd3-scale';
import { area } from 'd3-shape';
import { useIntl } from 'react-intl';
import Svg, { Path, type PathProps } from 'react-native-svg';

import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { ChartAxis } from './ChartAxis';
import { CHART_HEIGHT } from '../ChartPanel';
import { useColumnWidth } from '../useColumnWidth';
import { getTimeTicks, type TimeAxis } from './getTimeTicks';

/** `x` is a timestamp in milliseconds. */
type Point = { x: number; y: number };

type AreaChartProps = {
  data: readonly Point[];
  chartProps?: { height?: number; padding?: typeof PADDING };
  areaProps?: PathProps;
  xAxisProps?: TimeAxis;
  yAxisProps?: { tickCount?: number };
};

/** A cellar begun this month has a single point, which spans no area. */
const LONE_POINT_WIDTH = 12;

const PADDING = { top: 10, right: 55, bottom: 30, left: 45 };

export function AreaChart({ data, chartProps = {}, areaProps, xAxisProps = {}, yAxisProps = {} }: AreaChartProps) {
  const { formatNumber } = useIntl();
  const { colors } = useCustomTheme();
  const width = useColumnWidth();
  const { height = CHART_HEIGHT, padding = PADDING } = chartProps;
  const bottom = height - padding.bottom;

  const moments = data.map(({ x }) => x);
  const x = scaleUtc()
    .domain([Math.min(...moments), Math.max(...moments)])
    .range([padding.left, width - padding.right]);
  const y = scaleLinear()
    .domain([0, Math.max(...data.map((point) => point.y)) || 1])
    .range([bottom, padding.top]);

  const shape = area<Point>()
    .x((point) => x(point.x))
    .y0(bottom)
    .y1((point) => y(point.y));
  const amounts = y.ticks(yAxisProps.tickCount ?? 5).filter(Number.isInteger);

  return (
    <Svg height={height} width={width}>
      <Path
        d={shape([...data]) ?? ''}
        fill={colors.primary}
        stroke={colors.primary}
        strokeWidth={data.length === 1 ? LONE_POINT_WIDTH : 0}
        {...areaProps}
      />
      <ChartAxis
        isVertical
        offset={padding.left}
        range={[padding.top, bottom]}
        ticks={amounts.map((amount) => ({ at: y(amount), label: formatNumber(amount) }))}
      />
      <ChartAxis offset={bottom} range={[padding.left, width - padding.right]} ticks={getTimeTicks(x, xAxisProps)} />
    </Svg>
  );
}
