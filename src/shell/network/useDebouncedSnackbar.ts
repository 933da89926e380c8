import { useCallback, useRef } from 'react';

import { snackbarMessage, type SnackbarMessage } from '@/store/messages/snackbarSlice';
import { useAppDispatch } from '@/store/store';

/** Lets one message through per interval (milliseconds) and drops the others. Says whether it did. */
export function useDebouncedSnackbar(interval: number) {
  const dispatch = useAppDispatch();
  const lastSent = useRef(0);

  const debouncedSnackbarMessage = useCallback(
    (message: Partial<SnackbarMessage>) => {
      // Also when the device's clock was set back meanwhile.
      if (Math.abs(Date.now() - lastSent.current) <= interval) return false;
      lastSent.current = Date.now();
      dispatch(snackbarMessage(message));
      return true;
    },
    [dispatch, interval],
  );
  return { debouncedSnackbarMessage };
}
