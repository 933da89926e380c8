import { useIntl } from 'react-intl';

import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import type { DismissableAction } from '@/store/preferences/preferencesState';
import { addDismissedAction, selectDismissedActions } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { afterFrame } from '@/utils/afterFrame';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  gotIt: { defaultMessage: 'Got it', id: 'NYTGIbSN' },
  dismissForever: { defaultMessage: 'Dismiss Forever', id: '0ZoxT7S8' },
});

export type QuickAction = {
  title: string;
  description?: string;
  /** Key of the explanation, which the member can dismiss permanently. */
  action: DismissableAction;
  onPress: () => void;
  skipConfirmationModal?: boolean;
};

/** Starts an action and then explains it in a dialog, until the member dismisses the explanation permanently. */
export function useDismissableActionModal() {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();
  const dispatch = useAppDispatch();
  const dismissedActions = useAppSelector(selectDismissedActions);

  const onPressAction = ({ title, description, action, onPress, skipConfirmationModal }: QuickAction) => {
    onPress();
    if (skipConfirmationModal || !description || dismissedActions.includes(action)) return;
    // Lets what the action opens render first.
    afterFrame(() =>
      openModal({
        title,
        description,
        confirmLabel: formatMessage(messages.gotIt),
        cancelLabel: formatMessage(messages.dismissForever),
        onConfirm: closeModal,
        onLeave: closeModal,
        onCancel: () => {
          dispatch(addDismissedAction(action));
          closeModal();
        },
      }),
    );
  };
  return { onPressAction };
}
