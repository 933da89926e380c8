import { useIntl } from 'react-intl';
import { useStore } from 'react-redux';

import { resendEmailVerification } from '@/api/users';
import { crashReporter } from '@/platform/reports/crashReporter';
import { selectIsEmailValid, selectUserId } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import type { RootState } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';

const messages = defineMessages({
  verify: { defaultMessage: 'Verify your email address to complete this action.', id: 'i5smWm44' },
  resend: { defaultMessage: 'Resend', id: 'IXycMorN' },
  sent: { defaultMessage: 'Verification email has been sent!', id: 'AkukTEiI' },
  notSent: {
    defaultMessage: 'Failed to resend verification email. Please try again or contact support.',
    id: 'GBL/HR/H',
  },
});

const VERIFY_TIMEOUT_MS = 10_000;

/** Runs `onPress` only if the member's e-mail address is verified. Otherwise offers another verification e-mail. */
export function useOnlyVerifiedOnPress({ onPress }: { onPress?: () => unknown }) {
  const { formatMessage } = useIntl();
  const { getState } = useStore<RootState>();
  const { sendOutcome } = useSnackbar();

  const resend = async () => {
    try {
      const iUser = selectUserId(getState());
      if (!iUser) throw new Error('No iUser found');
      await resendEmailVerification({ iUser });
      sendOutcome({ type: 'info', position: 'top', message: formatMessage(messages.sent) });
    } catch (error) {
      crashReporter.report('Failed to resend verification email', JSON.stringify(describeError(error)));
      sendOutcome({ type: 'error', position: 'top', message: formatMessage(messages.notSent) });
    }
  };

  const onPressIfValidEmail = () => {
    if (selectIsEmailValid(getState())) {
      onPress?.();
      return;
    }
    sendOutcome({
      type: 'error',
      position: 'top',
      timeout: VERIFY_TIMEOUT_MS,
      message: formatMessage(messages.verify),
      action2: { text: formatMessage(messages.resend), event: () => void resend() },
    });
  };
  return { onPressIfValidEmail };
}
