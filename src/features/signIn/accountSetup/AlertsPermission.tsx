/*
 * Offers to turn on notifications as one step of the setup. Both buttons go through
 * turnOnNotifications from the notification context and then call onNext, so neither a refusal nor
 * a caught error ends the setup. The footer lies over the scrolling page, and its measured height
 * comes back as padding below the picture.
 */
import { ScrollView, View } from 'react-native';
import { useIntl } from 'react-intl';

import { DEFAULT_FOOTER_HEIGHT } from '@/constants/layout';
import { ROUTES } from '@/constants/routes';
import { Image } from '@/design-system/avatars/Image';
import { useOnLayoutHeightWidth } from '@/design-system/forms/useOnLayoutHeightWidth';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useNotificationContext } from '@/widgets/notifications/NotificationProvider';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';

import { AccountSetupFooter } from './AccountSetupFooter';

const messages = defineMessages({
  title: { id: 'fWQf8wBR', defaultMessage: 'Never miss a moment!' },
  description: {
    id: 'JEGsWnGZ',
    defaultMessage: 'Get notified of new reviews on your wines, upcoming deliveries, and community trends.',
  },
  notifyMe: { id: '98lbCBaj', defaultMessage: 'Notify Me' },
  failed: { id: '6Fa5ye/i', defaultMessage: 'Something went wrong, please update in your settings.' },
});

/** Explains what notifications are for before the system asks for the permission. */
export function AlertsPermission({ onNext }: { onNext: () => void }) {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { sendMessage } = useSnackbar();
  const { turnOnNotifications } = useNotificationContext();
  // The default height gives the page something to pad with until the footer has reported its
  // first layout.
  const { currentHeightOfView, captureHeightAndWidthOfView } = useOnLayoutHeightWidth({
    defaultHeight: DEFAULT_FOOTER_HEIGHT,
  });

  // The footer receives this promise and keeps its button busy until turnOnNotifications has
  // settled. onNext stands after the try block, so a failure is logged and shown to the member but
  // does not hold up the setup.
  const notifyMe = async () => {
    try {
      await turnOnNotifications(ROUTES.ACCOUNT_SETUP);
    } catch (error) {
      console.error('Notifications stay off', describeError(error));
      sendMessage({ type: 'error', message: formatMessage(messages.failed) });
    }
    onNext();
  };

  // Passes on the refusal with the same route but does not wait for the result, so the page moves
  // on at once.
  const skip = () => {
    void turnOnNotifications(ROUTES.ACCOUNT_SETUP, { skipped: true });
    onNext();
  };

  // useColumnInset is a hook although it is called within the JSX, so this markup has to be
  // reached on every render. An early return above it would change the order of hooks.
  return (
    <View style={styles.page} testID="alert-permission-screen">
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: currentHeightOfView }]}>
        <View style={[styles.texts, useColumnInset()]}>
          <Text accessibilityRole="header" style={styles.centred} variant="headlineLarge">
            {formatMessage(messages.title)}
          </Text>
          <Text color={theme.colors.gray[600]} style={styles.centred}>
            {formatMessage(messages.description)}
          </Text>
        </View>
        <Image
          contentFit="contain"
          contentPosition="bottom"
          source={require('@/assets/images/AlertsPermission.png')}
          style={styles.picture}
        />
      </ScrollView>
      <AccountSetupFooter
        nextLabel={formatMessage(messages.notifyMe)}
        onLayout={captureHeightAndWidthOfView}
        onNext={notifyMe}
        onSkip={skip}
      />
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  page: { backgroundColor: colors.white, flex: 1 },
  content: { flexGrow: 1 },
  texts: { gap: spacing.baseAndAHalf, paddingVertical: spacing.larger },
  centred: { textAlign: 'center' },
  // If large text leaves less space, the page scrolls.
  picture: { flexGrow: 1, minHeight: 240 },
}));
