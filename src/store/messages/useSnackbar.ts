import { useIntl } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';
import { store } from '@/store/store';

import { sendMessage } from './sendMessage';
import { snackbarReset } from './snackbarSlice';

export const snackbarMessages = defineMessages({
  saveError: { id: 'VvhMGSjJ', defaultMessage: 'Unable to save. Please try again.' },
  generalError: { id: 'W/5hwrn0', defaultMessage: 'Something went wrong. Please try again.' },
});

const reset = () => void store.dispatch(snackbarReset());

export function useSnackbar() {
  const { formatMessage } = useIntl();
  return {
    sendMessage,
    reset,
    sendDefaultErrorMessage: () =>
      sendMessage({ type: 'error', message: formatMessage(snackbarMessages.generalError) }),
  };
}
