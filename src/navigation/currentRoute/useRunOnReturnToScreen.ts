import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef } from 'react';

/** Runs whenever the screen is shown again after another one was; not when it opens. */
export function useRunOnReturnToScreen(callback: () => void) {
  const hasLeft = useRef(false);
  const latestCallback = useRef(callback);

  useEffect(() => {
    latestCallback.current = callback;
  }, [callback]);

  useFocusEffect(
    useCallback(() => {
      if (hasLeft.current) latestCallback.current();
      hasLeft.current = false;
      return () => {
        hasLeft.current = true;
      };
    }, []),
  );
}
