import { FormattedMessage, FormattedNumber } from 'react-intl';
import { View } from 'react-native';

import { Text } from '@/design-system/text/Text';
import type { AppTheme } from '@/design-system/theme/LightTheme';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { CircularProgress } from './CircularProgress';

const messages = defineMessages({ match: { id: 'Qr9R5OBs', defaultMessage: 'Match' } });

const AMBER = '#ebc66a';
const SPACE = ' ';

const getRingColor = ({ colors }: AppTheme, score: number) => {
  if (score < 75) return colors.error;
  return score < 100 ? AMBER : colors.success;
};

/** Certainty of a match, from 0 to 100. */
export function ScoreIcon({ score }: { score: number }) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <View style={styles.row}>
      <CircularProgress color={getRingColor(theme, score)} progressPercent={score} />
      <Text variant="bodySmall">
        <FormattedNumber maximumFractionDigits={0} style="percent" value={score / 100} />
        {SPACE}
        <FormattedMessage {...messages.match} />
      </Text>
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller, justifyContent: 'flex-end' },
}));
