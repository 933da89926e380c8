import { useState } from 'react';

import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { crashReporter } from '@/platform/reports/crashReporter';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { describeError } from '@/utils/describeError';
import { useInAppMessagesContext } from '@/widgets/inbox/InAppMessagesProvider';

export function useDismissMessage(messageId: string) {
  const { deleteMessage } = useInAppMessagesContext();
  const { sendDefaultErrorMessage } = useSnackbar();
  const runWhenFocused = useRunWhenFocused();
  const [isDismissing, setIsDismissing] = useState(false);

  const dismiss = async () => {
    setIsDismissing(true);
    try {
      await deleteMessage(messageId);
    } catch (error) {
      crashReporter.report(
        'error dismissing friend request',
        JSON.stringify({ messageId, error: describeError(error) }),
      );
      runWhenFocused(sendDefaultErrorMessage);
    }
    setIsDismissing(false);
  };
  return { dismiss, isDismissing };
}
