import { useIntl } from 'react-intl';

import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  question: { defaultMessage: 'Is this the right wine?', id: '9985htz9' },
  thanks: { defaultMessage: 'Thanks for your feedback!', id: 'coh2h6fh' },
  yes: { defaultMessage: 'Yes', id: 'a5msuh5O' },
  no: { defaultMessage: 'No', id: 'oUWADlOj' },
  close: { defaultMessage: 'Close', id: 'rbrahOGM' },
  back: { defaultMessage: 'Back', id: 'cyR7Khiu' },
  offer: { defaultMessage: 'Want to try updating your search?', id: 'zenYMO8G' },
});

type WineMatch = {
  /** Also runs when the member doesn't answer. */
  onConfirm: () => void;
  /** Runs on "No", before the offer to update the search. */
  onDecline?: () => void;
  onCancel: () => void;
  onGoBack: () => void;
  snackbarId: string;
};

export function useIsCorrectWineMatch() {
  const { formatMessage } = useIntl();
  const { sendOutcome } = useSnackbar();

  const correctWineMatchSnackbar = ({ onConfirm, onDecline, onCancel, onGoBack, snackbarId }: WineMatch) => {
    const thank = () => {
      sendOutcome({ type: 'success', message: formatMessage(messages.thanks) });
      onConfirm();
    };
    const offerSearch = () => {
      onDecline?.();
      sendOutcome({
        type: 'info',
        message: formatMessage(messages.offer),
        action1: { name: 'X', text: formatMessage(messages.close), event: onCancel },
        action2: { name: 'ArrowUUpLeft', text: formatMessage(messages.back), event: onGoBack },
      });
    };
    sendOutcome({
      type: 'info',
      message: formatMessage(messages.question),
      id: snackbarId,
      onTimeout: onConfirm,
      action1: { name: 'ThumbsUp', text: formatMessage(messages.yes), event: thank },
      action2: { name: 'ThumbsDown', text: formatMessage(messages.no), event: offerSearch },
    });
  };
  return { correctWineMatchSnackbar };
}
