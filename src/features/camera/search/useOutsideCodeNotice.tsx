import { useIntl } from 'react-intl';

import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { openExternalUrl } from '@/platform/openExternalUrl';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  unsupported: { defaultMessage: "This external QR code isn't suported.", id: 'GN5Xb8iy' },
  visit: { defaultMessage: 'Visit the link', id: 'G/npG62m' },
  orBarcode: { defaultMessage: 'or try scanning a barcode instead.', id: 'QFktbsY3' },
});

const SPACE = ' ';
const TIMEOUT = 4000;
const WEB_URL = /^https?:\/\/\S+$/i;

/** Shows that a code doesn't belong to the service. Its link only opens if the member presses it. */
export function useOutsideCodeNotice() {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  const { sendMessage, sendDefaultErrorMessage } = useSnackbar();

  return (text: string) => {
    const message = formatMessage(messages.unsupported);
    const withLink = (
      <>
        {message}
        {SPACE}
        <Text
          accessibilityRole="link"
          color={colors.primary}
          onPress={() => void openExternalUrl(text).catch(sendDefaultErrorMessage)}
          variant="bodySmall"
          weight="medium"
        >
          {formatMessage(messages.visit)}
        </Text>
        {SPACE}
        {formatMessage(messages.orBarcode)}
      </>
    );
    sendMessage({
      type: 'info',
      position: 'top',
      timeout: TIMEOUT,
      message,
      CustomText: WEB_URL.test(text) ? withLink : undefined,
    });
  };
}
