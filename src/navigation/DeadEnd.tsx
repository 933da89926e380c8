import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { useGoBack } from './opening/useGoBack';

const messages = defineMessages({ goBack: { defaultMessage: 'Go Back', id: 'ekfOaV8c' } });

type DeadEndProps = {
  /** Why there is nothing to see here. */
  message: string;
};

/** Stands in place of a screen that cannot be shown, and leads back. */
export function DeadEnd({ message }: DeadEndProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const goBack = useGoBack();
  return (
    <View style={styles.screen}>
      <EmptyScreen
        buttons={<EmptyScreenButton label={formatMessage(messages.goBack)} onPress={goBack} />}
        icon="CollectionNone"
        title={message}
      />
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  // As the handle of a sheet, which an odd address can open too.
  screen: { backgroundColor: colors.surface, flex: 1, paddingTop: spacing.extraLarge },
}));
