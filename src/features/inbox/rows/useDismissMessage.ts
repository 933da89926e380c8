import { useState } from 'react';

import { useOnceInFront } from '@/navigation/currentRoute/useOnceInFront';
import { crashReporter } from '@/platform/reports/crashReporter';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { describeFailure } from '@/utils/describeFailure';
import { useInAppMessagesContext } from '@/widgets/inbox/InAppMessagesProvider';

/** Takes the message out of the inbox for good. */
export function useDismissMessage(messageId: string) {
  const { deleteMessage } = useInAppMessagesContext();
  const { sendDefaultErrorMessage } = useSnackbar();
  const runOnceInFront = useOnceInFront();
  const [isDismissing, setIsDismissing] = useState(false);

  const dismiss = async () => {
    setIsDismissing(true);
    try {
      await deleteMessage(messageId);
    } catch (failure) {
      crashReporter.report(
        'error dismissing friend request',
        JSON.stringify({ messageId, error: describeFailure(failure) }),
      );
      runOnceInFront(sendDefaultErrorMessage);
    }
    setIsDismissing(false);
  };
  return { dismiss, isDismissing };
}
