import { useIntl } from 'react-intl';

import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { openSystemSettings } from '@/platform/systemSettings';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  openSettings: { defaultMessage: 'Open Settings', id: '9GvlpZSQ' },
  cancel: { defaultMessage: 'Cancel', id: '47FYwba+' },
});

/** For what the system keeps from the app until the member allows it in the settings. */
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
