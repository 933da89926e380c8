import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { TextButton } from '@/design-system/buttons/TextButton';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useFetchMyCellar } from '@/store/collection/useFetchMyCellar';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { defaultMessage: 'Unable to load your collection', id: 'b59DhbGy' },
  retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' },
});

/** One line for screens that show counts of a collection which has never come. */
export function CollectionUnavailable({ style }: { style?: StyleProp<ViewStyle> }) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const { refetchMyCellar } = useFetchMyCellar();
  return (
    <View style={[styles.line, style]}>
      <Text style={styles.text} variant="bodySmall" weight="medium">
        {formatMessage(messages.title)}
      </Text>
      <TextButton onPress={() => void refetchMyCellar()}>{formatMessage(messages.retry)}</TextButton>
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  line: { alignItems: 'center', flexDirection: 'row', gap: spacing.base, justifyContent: 'space-between' },
  text: { flexShrink: 1 },
}));
