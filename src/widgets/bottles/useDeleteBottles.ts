import { useIntl } from 'react-intl';

import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { defineMessages } from '@/utils/defineMessages';

import { useBottleDeletion } from './useBottleDeletion';

const messages = defineMessages({
  title: { defaultMessage: 'Delete {bottles, plural, one {Bottle} other {Bottles}}?', id: 'NHdElet6' },
  description: {
    defaultMessage:
      'This will permanently delete {bottles, plural, one {this bottle} other {these bottles}}. This action cannot be undone.',
    id: '1h/shSx0',
  },
  confirm: { defaultMessage: 'Delete Permanently', id: 'X5KKvOgK' },
  cancel: { defaultMessage: 'Go back', id: 'orvpWhO3' },
});

/** Deletes bottles after a confirmation. The screen must provide the dialog. */
export function useDeleteBottles() {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();
  const deleteBottles = useBottleDeletion();

  /** The caller closes the dialog when `onConfirm` has ended. */
  const openConfirmDelete = (bottles: number, onConfirm: () => unknown) =>
    openModal({
      title: formatMessage(messages.title, { bottles }),
      description: formatMessage(messages.description, { bottles }),
      confirmLabel: formatMessage(messages.confirm),
      cancelLabel: formatMessage(messages.cancel),
      onConfirm,
      onCancel: closeModal,
    });

  return { openConfirmDelete, deleteBottles };
}
