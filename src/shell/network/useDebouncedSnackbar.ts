import { useCallback, useRef } from 'react';

import { snackbarMessage, type SnackbarMessage } from '@/store/messages/snackbarSlice';
import { useAppDispatch } from '@/store/store';

/** Throttles messages to one per interval (milliseconds). Returns whether the message was sent: others are dropped. */
export function useDebouncedSnackbar(interval: number) {
  const dispatch = useAppDispatch();
  const lastSent = useRef(0);

  const debouncedSnackbarMessage = useCallback(
    (message: Partial<SnackbarMessage>) => {
      // `Math.abs`, since the device's clock may have been set back.
      if (Math.abs(Date.now() - lastSent.current) <= interval) return false;
      lastSent.current = Date.now();
      dispatch(snackbarMessage(message));
      return true;
    },
    [dispatch, interval],
  );
  return { debouncedSnackbarMessage };
}
