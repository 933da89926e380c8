import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { DEBOUNCE_TIME_MS } from '@/constants/interaction';
import { testCancelButton, testConfirmButton } from '@/constants/testIds';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { crashReporter } from '@/platform/reports/crashReporter';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';

import { Modal } from './Modal';

const messages = defineMessages({
  confirm: { id: 'N2IrpMDH', defaultMessage: 'Confirm' },
  cancel: { id: '47FYwba+', defaultMessage: 'Cancel' },
});

type Handler = () => unknown;
type Choice = 'confirm' | 'cancel';

export type ConfirmationRequest = {
  title?: string;
  description?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  /** Has to close the dialog itself, as does `onCancel`. Its button is busy until it has finished. */
  onConfirm?: Handler;
  /** Without it there is no cancel button. */
  onCancel?: Handler;
  loading?: boolean;
  onPressClose?: () => void;
  /**
   * Runs when the member goes back. Pass it for dialogs that only inform. Defaults to `onPressClose`, or to
   * `onConfirm` if there is no other button.
   */
  onLeave?: () => void;
  testID?: string;
};

export function ConfirmationModal({
  title,
  description,
  confirmLabel,
  cancelLabel,
  visible,
  onConfirm,
  onCancel,
  loading = false,
  onPressClose,
  onLeave = onCancel || onPressClose ? undefined : onConfirm,
  testID,
}: ConfirmationRequest & { visible: boolean }) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  // Cancelling is possible while the confirmation runs.
  const [running, setRunning] = useState<Choice[]>([]);
  // A button's debounce resets when it stops loading; a fast handler must not run twice.
  const lastPressed = useRef<Partial<Record<Choice, number>>>({});

  const run = async (choice: Choice, handler: Handler | undefined) => {
    const now = Date.now();
    if (Math.abs(now - (lastPressed.current[choice] ?? -Infinity)) < DEBOUNCE_TIME_MS) return;
    lastPressed.current[choice] = now;
    track(choice === 'confirm' ? EVENTS.PRESS_CONFIRM : EVENTS.PRESS_CANCEL, {
      category: CATEGORIES.REVIEWS,
      action: ACTIONS.PRESS,
      screen_name: screenName,
      component_name: 'ConfirmationModal',
      entity: ENTITY.BUTTON,
    });
    setRunning((choices) => [...choices, choice]);
    try {
      await handler?.();
    } catch (error) {
      crashReporter.report('Confirmation failed', JSON.stringify(describeError(error)));
    } finally {
      setRunning((choices) => choices.filter((other) => other !== choice));
    }
  };

  return (
    <Modal
      buttons={[
        {
          label: confirmLabel || formatMessage(messages.confirm),
          loading: loading || running.length > 0,
          onPress: () => void run('confirm', onConfirm),
          testID: testConfirmButton,
        },
        ...(onCancel
          ? [
              {
                label: cancelLabel || formatMessage(messages.cancel),
                loading: running.includes('cancel'),
                mode: 'outlined' as const,
                onPress: () => void run('cancel', onCancel),
                testID: testCancelButton,
              },
            ]
          : []),
      ]}
      description={description}
      onLeave={onLeave}
      onPressClose={onPressClose}
      testID={testID}
      title={title}
      visible={visible}
    />
  );
}
