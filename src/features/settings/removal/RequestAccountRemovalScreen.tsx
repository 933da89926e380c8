import { useState } from 'react';
import { useIntl } from 'react-intl';

import { getSessionId } from '@/api/client/apiClient';
import { requestAccountRemoval } from '@/api/support';
import { Card } from '@/design-system/cards/Card';
import { formStyles } from '@/design-system/forms/formStyles';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { logoutThunk } from '@/store/session/sessionThunks';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { SettingsForm } from '../SettingsForm';

const messages = defineMessages({
  explanation: {
    defaultMessage:
      "We're sorry to see you go!{newline}If there's something we can help you with on your account, please contact us for assistance. Remember, Quorvel is a free service – while we have a voluntary payment model, there's never any cost to keep your account active.{newline}If you'd still like to have your Quorvel account removed, please tell us why below. We will reply with confirmation once it has been removed.",
    id: 'W6B8gjh0',
  },
  reason: { defaultMessage: 'Reason for leaving', id: 'Rut1a82N' },
  request: { defaultMessage: 'Request Account Removal', id: 'TMNzf7qr' },
  submitted: { defaultMessage: 'Successfully submitted request.', id: 'Y90KlSZv' },
  failed: { defaultMessage: 'There was an error submitting your request.', id: 'B6+ebAT1' },
});

const MAX_COMMENT_LENGTH = 2048;

function useRequestRemoval() {
  const { formatMessage } = useIntl();
  const { sendSaveError, sendMessage } = useSnackbar();
  const dispatch = useAppDispatch();
  const [isSending, setIsSending] = useState(false);

  const request = async (comment: string) => {
    setIsSending(true);
    const session = getSessionId();
    try {
      await requestAccountRemoval({ comment });
      // Another member may have signed in while the request was in flight.
      if (getSessionId() !== session) return;
      sendMessage({ type: 'info', position: 'top', message: formatMessage(messages.submitted) });
      void dispatch(logoutThunk());
    } catch {
      sendSaveError(messages.failed);
    } finally {
      setIsSending(false);
    }
  };
  return { isSending, request };
}

/** Asks support to delete the account, then signs the member out. */
export function RequestAccountRemovalScreen() {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  const routeName = useAppPathName();
  const { isSending, request } = useRequestRemoval();
  const [comment, setComment] = useState('');
  return (
    <SettingsForm
      buttonText={formatMessage(messages.request)}
      disabled={!comment}
      onSubmit={() => void request(comment)}
      submitting={isSending}
      testID="request-account-removal"
    >
      <Card style={formStyles.section}>
        <Text color={colors.gray[500]}>{formatMessage(messages.explanation, { newline: '\n\n' })}</Text>
        <InputWithLabel
          accessibilityLabel={formatMessage(messages.reason)}
          maxLength={MAX_COMMENT_LENGTH}
          onChangeText={setComment}
          routeName={routeName}
          value={comment}
        />
      </Card>
    </SettingsForm>
  );
}
