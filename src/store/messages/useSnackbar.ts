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
  generalError: { id: 'W/5hwrn0', defaultMessage: 'Something went wrong. Please try again.' },
});

const reset = () => void store.dispatch(snackbarReset());

export function useSnackbar() {
  const { formatMessage } = useIntl();
  const [session] = useState(getSessionId);
  const screen = use(NavigationRouteContext);

  /**
   * How a change went is told wherever the member is by then, but to nobody who has signed in since. All outcomes of a screen
   * bear one id: a success takes the place of the failures before it.
   */
  const sendOutcome = (message: Partial<SnackbarMessage>) => {
    if (getSessionId() === session) sendMessage({ ...(screen && { id: screen.key }), ...message });
  };

  return {
    sendMessage,
    sendOutcome,
    /** Of a change that was not saved. */
    sendFailure: (message: MessageDescriptor = snackbarMessages.saveError, values?: Record<string, string | number>) =>
      sendOutcome({ type: 'error', position: 'top', message: formatMessage(message, values) }),
    reset,
    sendDefaultErrorMessage: () =>
      sendOutcome({ type: 'error', message: formatMessage(snackbarMessages.generalError) }),
  };
}
