import { useIntl } from 'react-intl';

import type { SnackbarMessage } from '@/store/messages/snackbarSlice';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  undo: { defaultMessage: 'Undo', id: 'JkS37H8P' },
  undone: { defaultMessage: 'You unmarked as consumed.', id: 'QYRzw8aG' },
});

/** Returns the function that reports consumed bottles with an "Undo" button, and offers it again if undoing fails. */
export function useOfferUndo(undoneMessage?: Partial<SnackbarMessage>) {
  const { formatMessage } = useIntl();
  const { sendOutcome } = useSnackbar();

  return function offerUndo(outcome: Partial<SnackbarMessage>, revert: () => Promise<unknown>) {
    const undo = async () => {
      try {
        await revert();
        sendOutcome({ type: 'success', position: 'bottom', message: formatMessage(messages.undone), ...undoneMessage });
      } catch {
        offerUndo({ type: 'error', position: 'top', message: formatMessage(snackbarMessages.saveError) }, revert);
      }
    };
    sendOutcome({ ...outcome, action2: { text: formatMessage(messages.undo), event: () => void undo() } });
  };
}
