import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { Text } from '@/design-system/text/Text';
import { containerStyles } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';

import { useNotificationContext } from './NotificationProvider';

const messages = defineMessages({
  stayInformed: { defaultMessage: 'Stay informed with notifications', id: '9P7ye/6S' },
  stayInformedText: {
    defaultMessage:
      'Get push notifications of new reviews on your wines, important community updates, and cellar management activities.',
    id: 'ZdV1Zzro',
  },
  turnOn: { defaultMessage: 'Turn On', id: 'ls/gEjon' },
  turnOnLabel: { defaultMessage: 'Turn on notifications', id: 'IXF/1byt' },
  turnedOff: { defaultMessage: 'Notifications are turned off on this device', id: 'mf4qFTUT' },
  turnedOffText: {
    defaultMessage: 'Turn on push notifications from Quorvel in your device settings to get the updates you want.',
    id: 'qiXMt6RZ',
  },
  settings: { defaultMessage: 'Settings', id: 'D3idYvSL' },
  settingsLabel: { defaultMessage: 'settings', id: 'oFJ8Henf' },
  notNow: { defaultMessage: 'Not Now', id: 'SORGI5wa' },
  notNowLabel: { defaultMessage: 'Not now', id: 'dUCA4Khx' },
});

const permissionPrompt = {
  title: messages.stayInformed,
  text: messages.stayInformedText,
  action: messages.turnOn,
  actionLabel: messages.turnOnLabel,
};
/** The system asks only once. After a denial, the member must allow notifications in its settings. */
const settingsPrompt = {
  title: messages.turnedOff,
  text: messages.turnedOffText,
  action: messages.settings,
  actionLabel: messages.settingsLabel,
};

type PushNotificationNagProps = {
  /** Shows the banner while notifications are off, even if the member has dismissed it. */
  persistent?: boolean;
};

export function PushNotificationNag({ persistent = false }: PushNotificationNagProps) {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { status, shouldNag, notNow, turnOnNotifications } = useNotificationContext();
  const { sendDefaultErrorMessage } = useSnackbar();
  if (status === 'granted' || !(persistent || shouldNag)) return null;

  const { title, text, action, actionLabel } = status === 'denied' ? settingsPrompt : permissionPrompt;
  return (
    <View style={styles.banner}>
      <View style={[containerStyles.maxWidthContainer, styles.content]}>
        <Text accessibilityRole="header" variant="headlineSmall">
          {formatMessage(title)}
        </Text>
        <Text color={theme.colors.gray[700]} variant="bodySmall">
          {formatMessage(text)}
        </Text>
        <View style={styles.buttons}>
          <Button
            accessibilityLabel={formatMessage(actionLabel)}
            label={formatMessage(action)}
            onPress={() => void turnOnNotifications(ROUTES.HOME).catch(sendDefaultErrorMessage)}
            size="sm"
          />
          <Button
            accessibilityLabel={formatMessage(messages.notNowLabel)}
            label={formatMessage(messages.notNow)}
            onPress={notNow}
            size="sm"
            variant="secondary"
          />
        </View>
      </View>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  banner: {
    backgroundColor: colors.white,
    borderBottomColor: colors.border,
    borderBottomWidth: spacing.hairline,
    padding: spacing.large,
  },
  content: { gap: spacing.base },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.base, marginTop: spacing.smaller },
}));
