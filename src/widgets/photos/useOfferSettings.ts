import { useIntl } from 'react-intl';

import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { openSystemSettings } from '@/platform/systemSettings';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  openSettings: { defaultMessage: 'Open Settings', id: '9GvlpZSQ' },
  cancel: { defaultMessage: 'Cancel', id: '47FYwba+' },
});

/** Offers to open the system settings, for permissions that can only be granted there. */
export function useOfferSettings() {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();

  return (title: string, description: string) =>
    openModal({
      title,
      description,
      confirmLabel: formatMessage(messages.openSettings),
      cancelLabel: formatMessage(messages.cancel),
      onConfirm: () => {
        closeModal();
        openSystemSettings();
      },
      onCancel: closeModal,
    });
}
