import { crashReporter } from '@/platform/crashReporter';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { describeFailure } from '@/utils/describeFailure';
import { useInAppMessagesContext } from '@/widgets/inbox/InAppMessagesProvider';

/** Takes the message out of the inbox for good. */
export function useDismissMessage(messageId: string) {
  const { deleteMessage } = useInAppMessagesContext();
  const { sendDefaultErrorMessage } = useSnackbar();
  return async () => {
    try {
      await deleteMessage(messageId);
    } catch (failure) {
      crashReporter.report(
        'error dismissing friend request',
        JSON.stringify({ messageId, error: describeFailure(failure) }),
      );
      sendDefaultErrorMessage();
    }
  };
}
