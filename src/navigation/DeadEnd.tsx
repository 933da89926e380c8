import { StyleSheet, View } from 'react-native';
import { FormattedMessage } from 'react-intl';
import { Button } from '@/design-system/buttons/Button';
import { Text } from '@/design-system/text/Text';
import { Spacing } from '@/design-system/theme/spacing';
import { defineMessages } from '@/utils/defineMessages';
import { useGoBack } from './useGoBack';

const messages = defineMessages({ goBack: { defaultMessage: 'Go Back', id: 'ekfOaV8c' } });

type DeadEndProps = {
  /** Why there is nothing to see here. */
  message: string;
};

/** Stands in place of a screen that cannot be shown, and leads back. */
export function DeadEnd({ message }: DeadEndProps) {
  const goBack = useGoBack();
  return (
    <View style={styles.container}>
      <Text style={styles.message}>{message}</Text>
      <Button onPress={goBack}>
        <FormattedMessage {...messages.goBack} />
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: Spacing.larger, padding: Spacing.larger },
  message: { textAlign: 'center' },
});
