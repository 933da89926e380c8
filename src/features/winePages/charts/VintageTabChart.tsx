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
import { CHART_HEIGHT, getVintagePoints, layOutVintageChart } from './getVintageChart';

const SIDE_MARGINS = 32;
/** From a badge's top to the height of its year. */
const BADGE_RISE = 10;
const LABEL_HEIGHT = fontConfig.bodyXS.lineHeight;

type VintageTabChartProps = {
  vintages: ChartVintage[];
  /** The vintage on screen. */
  wineId: number;
  /** Hears whenever the wine or its vintages change. */
  setHasVintageChartPoints?: (hasPoints: boolean) => void;
  chartWidth?: number;
};

/** Compares the community's scores of a wine's vintages. */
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
          style={[styles.year, { top: top - LABEL_HEIGHT / 2 }]}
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
          viewStyle={[styles.point, isCurrent && styles.inFront, { left, top: top - BADGE_RISE }]}
        />
      ))}
    </View>
  );
}

type ContainerProps = Pick<VintageTabChartProps, 'vintages' | 'wineId'> & {
  containerStyles?: StyleProp<ViewStyle>;
  /** Stands in the box while nobody knows the vintages. */
  placeholder?: ReactNode;
};

/** The chart in a box of its own, which is there only when there is something to compare. */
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
  year: { position: 'absolute', textAlign: 'right', width: 40 },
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
