import { createIntl, createIntlCache } from 'react-intl';
import { Dimensions, StyleSheet, View } from 'react-native';

import { ENGLISH_US } from '@/constants/locale';
import { Button } from '@/design-system/buttons/Button';
import { Text } from '@/design-system/text/Text';
import { Spacing } from '@/design-system/theme/spacing';
import { getLanguage, loadLocalizedStrings } from '@/localisation/localizedStrings';
import { restartApp } from '@/platform/restart';
import { store } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  title: { id: 'gin4UzV0', defaultMessage: "Uh-oh... that wasn't supposed to happen" },
  message: {
    id: 'Eg+/XjEE',
    defaultMessage:
      "Quorvel hit a problem and can't continue. We're sorry for the inconvenience. Tap the button below to restart, and please contact us if the issue persists.",
  },
  restart: { id: 'kNJdljD5', defaultMessage: 'Restart App' },
});

/** What is left after a crash. No provider stands around it, so it asks none. */
export function ErrorView() {
  // The crash may have come before the store had its sections.
  const locale = store.getState().preferences?.displayPreferences.locale;
  const { formatMessage } = createIntl(
    { locale: getLanguage(locale), defaultLocale: ENGLISH_US, messages: loadLocalizedStrings(locale) },
    createIntlCache(),
  );
  return (
    <View style={styles.container}>
      <Text variant="headlineMedium" style={styles.text}>
        {formatMessage(messages.title)}
      </Text>
      <Text style={styles.text}>{formatMessage(messages.message)}</Text>
      <Button onPress={restartApp}>{formatMessage(messages.restart)}</Button>
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    alignItems: 'center',
    gap: Spacing.larger,
    paddingHorizontal: Spacing.extraLarge,
    paddingTop: Dimensions.get('window').height * 0.08,
  },
  text: { textAlign: 'center' },
});
