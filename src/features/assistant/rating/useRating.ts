import { useState } from 'react';
import { useIntl } from 'react-intl';
import { Keyboard } from 'react-native';

import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { crashReporter } from '@/platform/reports/crashReporter';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';

import { useFeedbackRef, type Thumb } from './useFeedbackRef';

const messages = defineMessages({
  thanks: { defaultMessage: 'Thank you for your feedback!', id: 'Nrc9baxe' },
  failed: {
    defaultMessage: 'Please try again. We have been informed of this error and are working to resolve it.',
    id: 'PVqFNKfT',
  },
});

const REPORT_NAME = 'sendInsightsFeedback error';

type SendRating = (rating: { thumbsup: 0 | 1; feedback: string }) => Promise<unknown>;

/** State and submission of a rating. The sheet closes once the rating is sent. */
export function useRating(send: SendRating, initialThumb?: Thumb) {
  const { formatMessage } = useIntl();
  const { sendMessage, sendOutcome } = useSnackbar();
  const goBack = useGoBack();
  const runWhenFocused = useRunWhenFocused();
  const { feedbackRef, onChangeFeedbackRef, onChangeText } = useFeedbackRef(initialThumb);
  const [upOrDown, setUpOrDown] = useState(initialThumb);
  const [comment, setComment] = useState('');
  const [isSubmitting, setIsSubmitting] = useState(false);

  /** Toggles a thumb. Returns whether it is selected now. */
  const pressThumb = (pressed: Thumb) => {
    const chosen = pressed === upOrDown ? undefined : pressed;
    setUpOrDown(chosen);
    onChangeFeedbackRef({ upOrDown: chosen });
    // The field may unmount with the thumb; when it remounts, it shows the typed text again.
    setComment(feedbackRef.current.feedback);
    return !!chosen;
  };

  const submit = async () => {
    Keyboard.dismiss();
    setIsSubmitting(true);
    const { feedback, upOrDown: thumb } = feedbackRef.current;
    try {
      await send({ thumbsup: thumb === 'up' ? 1 : 0, feedback });
      runWhenFocused(() => {
        goBack();
        sendMessage({ type: 'success', message: formatMessage(messages.thanks) });
      });
    } catch (error) {
      crashReporter.report(REPORT_NAME, JSON.stringify({ name: REPORT_NAME, error: describeError(error) }));
      setIsSubmitting(false);
      sendOutcome({ type: 'error', message: formatMessage(messages.failed) });
    }
  };

  return { controls: { upOrDown, isSubmitting, comment, onChangeText }, pressThumb, submit };
}
