import { store } from '@/store/store';

import { snackbarMessage, snackbarReset, type SnackbarMessage } from './snackbarSlice';

/** Shows a short message to the member; works outside components too. */
export function sendMessage(message: Partial<SnackbarMessage>) {
  store.dispatch(snackbarMessage(message));
  const { id } = store.getState().snackbar;
  // A message that was sent meanwhile must stay until the host has seen it.
  setTimeout(() => {
    if (store.getState().snackbar.id === id) store.dispatch(snackbarReset());
  }, 1);
}
