import { useIntl } from 'react-intl';

import { copyText } from '@/platform/clipboard';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ copied: { defaultMessage: 'Copied to clipboard', id: '93oVThAH' } });

export function useClipboard() {
  const { formatMessage } = useIntl();
  const { sendMessage, sendDefaultErrorMessage } = useSnackbar();

  const onPressCopy = async ({ text }: { text?: string }) => {
    if (!text) return;
    if (await copyText(text)) {
      sendMessage({ type: 'success', message: formatMessage(messages.copied), position: 'top' });
    } else sendDefaultErrorMessage();
  };
  return { onPressCopy };
}
