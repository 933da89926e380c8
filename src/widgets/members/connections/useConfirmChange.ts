import { useIntl, type MessageDescriptor } from 'react-intl';

import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  confirm: { defaultMessage: 'Continue', id: 'acrOozm0' },
  cancel: { defaultMessage: 'Cancel', id: '47FYwba+' },
});

type Question = { title: MessageDescriptor; description: MessageDescriptor };

/** Asks for confirmation before a connection changes. The dialog stays until the change has succeeded or failed. */
export function useConfirmChange() {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();

  return (
    { title, description }: Question,
    change: () => Promise<boolean>,
    onEnd?: (hasSucceeded: boolean) => void,
  ) => {
    // If the member cancels during the change, another dialog may be open when it ends.
    let isOpen = true;
    const close = () => {
      if (isOpen) closeModal();
      isOpen = false;
    };
    openModal({
      title: formatMessage(title),
      description: formatMessage(description),
      confirmLabel: formatMessage(messages.confirm),
      cancelLabel: formatMessage(messages.cancel),
      onConfirm: async () => {
        const hasSucceeded = await change();
        close();
        onEnd?.(hasSucceeded);
      },
      onCancel: close,
    });
  };
}
