import { useLayoutEffect, useMemo, useRef } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useSetNavigationHeaderOptions } from '@/design-system/forms/useSetNavigationHeaderOptions';

import { messages } from './messages';

type ClosingQuestion = {
  /** Whether the member would lose something. */
  isChanged: boolean;
  title: MessageDescriptor;
  description: MessageDescriptor;
  leave: () => void;
};

/** Gives a form's screen the header whose close button asks first. The screen holds the confirmation dialog. */
export function useAskBeforeClosing({ isChanged, title, description, leave }: ClosingQuestion) {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();

  const close = () => {
    if (!isChanged) return leave();
    openModal({
      title: formatMessage(title),
      description: formatMessage(description),
      confirmLabel: formatMessage(messages.finish),
      cancelLabel: formatMessage(messages.leave),
      onConfirm: closeModal,
      onCancel: () => {
        closeModal();
        leave();
      },
    });
  };

  // The header stays as it is while the member types.
  const latest = useRef(close);
  useLayoutEffect(() => {
    latest.current = close;
  });
  const headerProps = useMemo(() => ({ onPressClose: () => latest.current() }), []);
  useSetNavigationHeaderOptions({ headerProps });
}
