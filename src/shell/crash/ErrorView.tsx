import { createIntl, createIntlCache } from 'react-intl';
import { Dimensions, Pressable } from 'react-native';

import { ENGLISH_US } from '@/constants/locale';
import { LogoWithSplash } from '@/design-system/brand/LogoWithSplash';
import { HeroMessage } from '@/design-system/dialogs/HeroMessage';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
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

/** Shown after a crash, outside all providers: the app's own buttons, which track presses, would fail here. */
export function ErrorView() {
  const styles = getStyles(useCustomTheme());
  // The store is empty if the app crashed before `startStore` added the slices.
  const locale = store.getState().preferences?.displayPreferences.locale;
  const { formatMessage } = createIntl(
    { locale: getLanguage(locale), defaultLocale: ENGLISH_US, messages: loadLocalizedStrings(locale) },
    createIntlCache(),
  );
  return (
    <HeroMessage
      buttons={
        <Pressable accessibilityRole="button" onPress={restartApp} style={styles.button}>
          <Text style={styles.label} variant="button">
            {formatMessage(messages.restart)}
          </Text>
        </Pressable>
      }
      icon={<LogoWithSplash />}
      message={formatMessage(messages.message)}
      style={[containerStyles.maxWidthContainer, styles.screen]}
      title={formatMessage(messages.title)}
    />
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  screen: { backgroundColor: 'transparent', paddingTop: Dimensions.get('window').height * 0.08 },
  button: {
    alignItems: 'center',
    alignSelf: 'stretch',
    backgroundColor: colors.primary,
    borderRadius: roundness,
    padding: spacing.large,
  },
  label: { color: colors.onPrimary },
}));
