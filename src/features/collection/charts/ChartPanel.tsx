import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { NoChartData } from './NoChartData';

export const CHART_HEIGHT = 260;

type ChartPanelProps = {
  isLoading: boolean;
  /** The chart; left out when there is nothing to draw. */
  children: ReactNode;
};

export function ChartPanel({ isLoading, children }: ChartPanelProps) {
  const styles = getStyles(useCustomTheme());
  const chart = children || <NoChartData />;
  return <View style={styles.panel}>{isLoading ? <ActivityIndicator style={styles.spinner} /> : chart}</View>;
}

const getStyles = themed(({ colors, roundness }) => ({
  panel: { backgroundColor: colors.gray[50], borderRadius: roundness, overflow: 'hidden' },
  spinner: { height: CHART_HEIGHT },
}));
