import { useEffect, type ReactNode } from 'react';
import { useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';

import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { fontConfig } from '@/design-system/theme/typography';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { formatVintage } from '@/utils/texts/formatVintage';
import { NOT_RATED } from '@/widgets/wine/score/getScoreText';
import { ScoreBadge } from '@/widgets/wine/score/ScoreBadge';

import type { ChartVintage } from './filterWinesForChart';
import { CHART_HEIGHT, getVintagePoints, layOutVintageChart } from './vintageChart';

const SIDE_MARGINS = 32;
/** Distance from the top of a year and its badges to their row. */
const RISE = 10;

type VintageTabChartProps = {
  vintages: ChartVintage[];
  /** The vintage on screen. */
  wineId: number;
  /** Called whenever the wine or its vintages change. */
  setHasVintageChartPoints?: (hasPoints: boolean) => void;
  chartWidth?: number;
};

export function VintageTabChart({ vintages, wineId, setHasVintageChartPoints, chartWidth }: VintageTabChartProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const window = useWindowDimensions();
  const width = chartWidth ?? Math.min(window.width, RESPONSIVE_CONTENT_MAX_WIDTH) - SIDE_MARGINS;
  const vintagePoints = getVintagePoints(vintages, wineId);
  const hasPoints = vintagePoints !== undefined;

  useEffect(() => setHasVintageChartPoints?.(hasPoints), [hasPoints, setHasVintageChartPoints, vintages, wineId]);

  if (!vintagePoints) return null;
  const { points, ticks } = layOutVintageChart(vintagePoints, width);
  return (
    <View style={[styles.chart, { width }]}>
      {ticks.map(({ year, top }) => (
        <Text
          allowFontScaling={false}
          color={theme.colors.khaki[700]}
          key={year}
          style={[styles.year, { top: top - RISE }]}
          variant="bodyXS"
          weight="bold"
        >
          {formatVintage(year)}
        </Text>
      ))}
      {points.map(({ x, y, left, top, hasScore, isCurrent }, index) => (
        <ScoreBadge
          allowFontScaling={false}
          key={`${y} ${index}`}
          score={hasScore ? x : NOT_RATED}
          textVariant="headlineXS"
          variant={isCurrent ? 'selected' : 'community'}
          viewStyle={[styles.point, isCurrent && styles.inFront, { left, top: top - RISE }]}
        />
      ))}
    </View>
  );
}

type ContainerProps = Pick<VintageTabChartProps, 'vintages' | 'wineId'> & {
  containerStyles?: StyleProp<ViewStyle>;
  /** Replaces the chart while the vintages are unknown. */
  placeholder?: ReactNode;
};

/** The chart in a box, which is only rendered if there is something to compare or a placeholder. */
export function VintageTabChartContainer({ vintages, wineId, containerStyles, placeholder }: ContainerProps) {
  const styles = getStyles(useCustomTheme());
  const hasChart = !!getVintagePoints(vintages, wineId);
  if (!hasChart && !placeholder) return null;
  return (
    <View style={[styles.box, containerStyles]}>
      {hasChart ? (
        <VintageTabChart vintages={vintages} wineId={wineId} />
      ) : (
        <View style={styles.placeholder}>{placeholder}</View>
      )}
    </View>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  chart: { height: CHART_HEIGHT },
  /** As high as a badge. */
  year: {
    lineHeight: fontConfig.headlineXS.lineHeight,
    paddingVertical: 2 * spacing.hairline,
    position: 'absolute',
    textAlign: 'right',
    width: 40,
  },
  point: { position: 'absolute' },
  inFront: { zIndex: 1 },
  placeholder: { height: CHART_HEIGHT, justifyContent: 'center', paddingHorizontal: spacing.large },
  box: {
    backgroundColor: colors.white,
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    height: 176,
    margin: spacing.large,
    paddingTop: spacing.large,
  },
}));
