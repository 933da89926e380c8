import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { ratingMessages } from './ratingMessages';

/** The lowest score of each band, in descending order. */
const BANDS = [
  [98, 'extraordinary'],
  [94, 'outstanding'],
  [90, 'excellent'],
  [86, 'veryGood'],
  [80, 'good'],
  [70, 'belowAverage'],
  [50, 'avoid'],
] as const;

const END_OF_SCORES = 101;

export function DescriptiveLabel({ value }: { value: number }) {
  const { colors } = useCustomTheme();
  const { formatMessage } = useIntl();
  const [, band] = BANDS.find(([start]) => value >= start && value < END_OF_SCORES) ?? [];
  return (
    <Text color={colors.primary} style={styles.atEnd} variant="bodySmall">
      {band && formatMessage(ratingMessages[band])}
    </Text>
  );
}

const styles = StyleSheet.create({ atEnd: { textAlign: 'right' } });
