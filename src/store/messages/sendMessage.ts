import { store } from '@/store/store';

import { snackbarMessage, snackbarReset, type SnackbarMessage } from './snackbarSlice';

/** Shows a snackbar. Works outside components, too. */
export function sendMessage(message: Partial<SnackbarMessage>) {
  store.dispatch(snackbarMessage(message));
  const { id } = store.getState().snackbar;
  // A newer message must stay until the snackbar host has received it.
  setTimeout(() => {
    if (store.getState().snackbar.id === id) store.dispatch(snackbarReset());
  }, 1);
}
