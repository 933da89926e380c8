import { View } from 'react-native';
import { FormattedMessage } from 'react-intl';

import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: 'No data available', id: 'wOFJFONq' },
  description: {
    defaultMessage: 'Search to find the wine you\'d like to add, then "Add Bottles" to add it to your cellar.',
    id: 'pWoY4dN7',
  },
});

export function NoChartData() {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={styles.column}>
      <Text weight="bold">
        <FormattedMessage {...messages.title} />
      </Text>
      <Text style={styles.description}>
        <FormattedMessage {...messages.description} />
      </Text>
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  column: { alignItems: 'center', gap: spacing.base, padding: spacing.larger },
  description: { textAlign: 'center' },
}));
