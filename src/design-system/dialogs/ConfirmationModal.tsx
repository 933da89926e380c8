import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { DEBOUNCE_TIME_MS } from '@/constants/interaction';
import { testCancelButton, testConfirmButton } from '@/constants/testIds';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { crashReporter } from '@/platform/crashReporter';
import { defineMessages } from '@/utils/defineMessages';
import { describeFailure } from '@/utils/describeFailure';

import { Modal } from './Modal';

const messages = defineMessages({
  confirm: { id: 'N2IrpMDH', defaultMessage: 'Confirm' },
  cancel: { id: '47FYwba+', defaultMessage: 'Cancel' },
});

type Handler = () => unknown;

export type ConfirmationRequest = {
  title?: string;
  description?: string;
  confirmLabel?: string;
  cancelLabel?: string;
  /** Closes the dialog itself; the confirm button is busy until it has ended. */
  onConfirm?: Handler;
  /** The cancel button exists only with it. */
  onCancel?: Handler;
  loading?: boolean;
  onPressClose?: () => void;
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
  testID,
}: ConfirmationRequest & { visible: boolean }) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  // Cancelling is possible while the confirmation runs.
  const [runningHandlers, setRunningHandlers] = useState(0);
  // The button forgets its last press when it stops loading; a quick handler must not run twice.
  const lastConfirmed = useRef(-Infinity);

  const run = async (event: string, handler: Handler | undefined) => {
    track(event, {
      category: CATEGORIES.REVIEWS,
      action: ACTIONS.PRESS,
      screen_name: screenName,
      component_name: 'ConfirmationModal',
      entity: ENTITY.BUTTON,
    });
    setRunningHandlers((count) => count + 1);
    try {
      await handler?.();
    } catch (failure) {
      crashReporter.report('Confirmation failed', JSON.stringify(describeFailure(failure)));
    } finally {
      setRunningHandlers((count) => count - 1);
    }
  };

  const confirm = () => {
    const now = Date.now();
    if (loading || now - lastConfirmed.current < DEBOUNCE_TIME_MS) return;
    lastConfirmed.current = now;
    void run(EVENTS.PRESS_CONFIRM, onConfirm);
  };

  return (
    <Modal
      buttons={[
        {
          label: confirmLabel || formatMessage(messages.confirm),
          loading: loading || runningHandlers > 0,
          onPress: confirm,
          testID: testConfirmButton,
        },
        ...(onCancel
          ? [
              {
                label: cancelLabel || formatMessage(messages.cancel),
                mode: 'outlined' as const,
                onPress: () => void run(EVENTS.PRESS_CANCEL, onCancel),
                testID: testCancelButton,
              },
            ]
          : []),
      ]}
      description={description}
      onPressClose={onPressClose}
      testID={testID}
      title={title}
      visible={visible}
    />
  );
}
