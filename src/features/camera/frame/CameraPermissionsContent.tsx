import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { Button } from '@/design-system/buttons/Button';
import { RESPONSIVE_CONTENT_MAX_WIDTH, windowLayout } from '@/design-system/text/layout';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { useOfferSettings } from '@/widgets/photos/useOfferSettings';

const messages = defineMessages({
  title: { defaultMessage: 'Allow Quorvel to access your camera', id: 'n36vsknq' },
  purpose: {
    defaultMessage:
      'Snap images of wine labels, or scan barcodes from your cellar. You may change your preferences at any time in your device settings.',
    id: 'PZf3t/Hh',
  },
  proceed: { defaultMessage: 'Continue', id: 'acrOozm0' },
  accessNeeded: { defaultMessage: 'Camera Access Needed', id: 'SbEVaQfP' },
  goToSettings: {
    defaultMessage: "Go to your device's settings to allow access to the camera.",
    id: 'n7eYy/PC',
  },
});

type CameraPermissionsContentProps = {
  /** Asks the member. Resolves to whether the camera may be used. */
  requestCameraPermissions: () => Promise<boolean>;
};

/** Shown instead of the camera until the member grants the permission. Needs `withConfirmationModal`. */
export function CameraPermissionsContent({ requestCameraPermissions }: CameraPermissionsContentProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const offerSettings = useOfferSettings();

  const requestCamera = async () => {
    if (await requestCameraPermissions()) return;
    offerSettings(formatMessage(messages.accessNeeded), formatMessage(messages.goToSettings));
  };

  return (
    <View style={styles.column}>
      <View style={styles.texts}>
        <Text accessibilityRole="header" maxFontSizeMultiplier={1.5} style={styles.text} variant="titleLarge">
          {formatMessage(messages.title)}
        </Text>
        <Text maxFontSizeMultiplier={1.8} style={styles.text}>
          {formatMessage(messages.purpose)}
        </Text>
      </View>
      <Button icon="Camera" label={formatMessage(messages.proceed)} onPress={() => void requestCamera()} />
    </View>
  );
}

const getStyles = themed(({ colors }) => ({
  column: {
    alignSelf: 'center',
    flex: 1,
    gap: 20,
    justifyContent: 'center',
    marginHorizontal: windowLayout.window.width * 0.08,
    maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH,
  },
  texts: { gap: 10 },
  text: { color: colors.white, textAlign: 'center' },
}));
