import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { Button } from '@/design-system/buttons/Button';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { withoutForegroundRefresh } from '@/store/preferences/withoutForegroundRefresh';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';

const messages = defineMessages({
  selectPhoto: {
    defaultMessage: 'No camera could be started. You can select one of your photos instead.',
    id: '1Ls5rjCs',
  },
  scanPhoto: {
    defaultMessage: 'No camera could be started. You can choose a photo of the code instead.',
    id: 'htSSl6BI',
  },
  choosePhoto: { defaultMessage: 'Choose Photo', id: 'mJNAAxX7' },
  noCode: { defaultMessage: 'No code was found on this photo. Please choose another one.', id: 'E1lOE0cc' },
});

type NoCameraProps = {
  /**
   * Lets the member select a photo of a code, and resolves to whether it contains a usable one. Omitted where the
   * controls below the camera can select a photo.
   */
  onScanPhoto?: () => Promise<boolean | undefined>;
};

/** Shown if the device has no camera, or another app is using it. */
export function NoCamera({ onScanPhoto }: NoCameraProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { sendMessage, sendDefaultErrorMessage } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();

  const scanPhoto = async () => {
    try {
      const hasCode = await withoutForegroundRefresh(async () => onScanPhoto?.());
      if (hasCode !== false) return;
      runWhenFocused(() => sendMessage({ type: 'info', position: 'top', message: formatMessage(messages.noCode) }));
    } catch (error) {
      console.warn('The photo could not be read', describeError(error));
      runWhenFocused(sendDefaultErrorMessage);
    }
  };

  return (
    <View style={styles.cover}>
      <Text style={styles.text}>{formatMessage(onScanPhoto ? messages.scanPhoto : messages.selectPhoto)}</Text>
      {onScanPhoto && (
        <Button
          label={formatMessage(messages.choosePhoto)}
          onPress={() => void scanPhoto()}
          size="sm"
          variant="secondary"
        />
      )}
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  cover: {
    alignItems: 'center',
    bottom: 0,
    gap: spacing.baseAndAHalf,
    justifyContent: 'center',
    left: 0,
    paddingHorizontal: spacing.extraLarge,
    pointerEvents: 'box-none',
    position: 'absolute',
    right: 0,
    top: 0,
    zIndex: 20,
  },
  text: { color: colors.white, textAlign: 'center' },
}));
