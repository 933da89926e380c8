import { useIntl } from 'react-intl';

import { testSignoutButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { defineMessages } from '@/utils/defineMessages';

import { useSignOut } from '../useSignOut';

const messages = defineMessages({
  signOut: { defaultMessage: 'Sign Out', id: 'F62y+KYR' },
  title: { defaultMessage: 'Sign Out?', id: 'UQNK6L6n' },
  question: { defaultMessage: 'Are you sure you want to sign out of Quorvel?', id: 'SEHBC/rK' },
  cancel: { defaultMessage: 'Cancel', id: '47FYwba+' },
});

export function SignOutButton() {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();
  const signOut = useSignOut();

  const confirm = () =>
    openModal({
      title: formatMessage(messages.title),
      description: formatMessage(messages.question),
      confirmLabel: formatMessage(messages.signOut),
      cancelLabel: formatMessage(messages.cancel),
      onConfirm: signOut,
      onCancel: closeModal,
    });
  return <Button fullwidth label={formatMessage(messages.signOut)} onPress={confirm} testID={testSignoutButton} />;
}
