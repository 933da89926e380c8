import { View } from 'react-native';
import { FormattedMessage } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';

import { Text } from '../../text/Text';
import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';

const messages = defineMessages({
  title: { id: 'jHJmjfxD', defaultMessage: 'No results' },
  advice: { id: 'mwFki0Cy', defaultMessage: 'Update your search to see more options.' },
});

export function NoResults() {
  const theme = useCustomTheme();
  return (
    <View style={getStyles(theme).block}>
      <Text variant="titleMedium">
        <FormattedMessage {...messages.title} />
      </Text>
      <Text color={theme.colors.gray[500]}>
        <FormattedMessage {...messages.advice} />
      </Text>
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  block: { alignItems: 'center', gap: spacing.smaller, marginVertical: 40, width: '100%' },
}));
