import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { EmptyScreenButton } from '@/design-system/callouts/EmptyScreenButton';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { useGoBack } from './opening/useGoBack';

const messages = defineMessages({ goBack: { defaultMessage: 'Go Back', id: 'ekfOaV8c' } });

type ErrorScreenProps = {
  message: string;
};

/** Replaces a screen that can't be shown, with a button to go back. */
export function ErrorScreen({ message }: ErrorScreenProps) {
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
  // Matches the background behind a sheet's handle: a malformed URL can open a sheet too.
  screen: { backgroundColor: colors.surface, flex: 1, paddingTop: spacing.extraLarge },
}));
