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
  const styles = getStyles(theme);
  return (
    <View style={styles.block}>
      <Text style={styles.text} variant="titleMedium">
        <FormattedMessage {...messages.title} />
      </Text>
      <Text color={theme.colors.gray[500]} style={styles.text}>
        <FormattedMessage {...messages.advice} />
      </Text>
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  block: {
    alignItems: 'center',
    gap: spacing.smaller,
    marginVertical: 40,
    paddingHorizontal: spacing.large,
    width: '100%',
  },
  text: { textAlign: 'center' },
}));
