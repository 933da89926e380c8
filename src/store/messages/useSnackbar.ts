import { NavigationRouteContext } from 'expo-router/react-navigation';
import { use, useState } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import { getSessionId } from '@/api/client/apiClient';
import { defineMessages } from '@/utils/defineMessages';
import { store } from '@/store/store';

import { sendMessage } from './sendMessage';
import { snackbarReset, type SnackbarMessage } from './snackbarSlice';

export const snackbarMessages = defineMessages({
  saveError: { id: 'VvhMGSjJ', defaultMessage: 'Unable to save. Please try again.' },
  mayBeSaved: {
    id: 'y+HLo4pQ',
    defaultMessage: 'This may have been saved already. Please try again before you change anything.',
  },
  checkFirst: {
    id: 'RRTNhl6L',
    defaultMessage: 'This may have been saved already. Please check before you enter it again.',
  },
  generalError: { id: 'W/5hwrn0', defaultMessage: 'Something went wrong. Please try again.' },
});

const reset = () => void store.dispatch(snackbarReset());

export function useSnackbar() {
  const { formatMessage } = useIntl();
  const [session] = useState(getSessionId);
  const screen = use(NavigationRouteContext);

  /**
   * Reports the outcome of a change on whatever screen the member is by then, but not to another member who has signed
   * in since. All outcomes of a screen share one id, so that a success replaces earlier failures.
   */
  const sendOutcome = (message: Partial<SnackbarMessage>) => {
    if (getSessionId() === session) sendMessage({ ...(screen && { id: screen.key }), ...message });
  };

  return {
    sendMessage,
    sendOutcome,
    sendSaveError: (
      message: MessageDescriptor = snackbarMessages.saveError,
      values?: Record<string, string | number>,
    ) => sendOutcome({ type: 'error', position: 'top', message: formatMessage(message, values) }),
    reset,
    sendDefaultErrorMessage: () =>
      sendOutcome({ type: 'error', message: formatMessage(snackbarMessages.generalError) }),
  };
}
