import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useIntl } from 'react-intl';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { NoChartData } from './NoChartData';

const messages = defineMessages({ failed: { defaultMessage: 'Unable to load this chart', id: '2EALd4r/' } });

export const CHART_HEIGHT = 260;

type ChartPanelProps = {
  isLoading: boolean;
  hasFailed: boolean;
  retry: () => void;
  /** While the chart is loading, or after a failure. */
  height?: number;
  /** The chart, or something falsy if there is no data. */
  children: ReactNode;
};

export function ChartPanel({ isLoading, hasFailed, retry, height = CHART_HEIGHT, children }: ChartPanelProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  if (!isLoading && !hasFailed) return <View style={styles.panel}>{children || <NoChartData />}</View>;
  return (
    <View style={[styles.panel, styles.placeholder, { height }]}>
      {isLoading ? (
        <ActivityIndicator />
      ) : (
        <FailedLoad onRetry={retry} size="line" title={formatMessage(messages.failed)} />
      )}
    </View>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  panel: { backgroundColor: colors.gray[50], borderRadius: roundness, overflow: 'hidden' },
  placeholder: { justifyContent: 'center', paddingHorizontal: spacing.base },
}));
