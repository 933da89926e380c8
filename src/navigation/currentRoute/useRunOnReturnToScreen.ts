import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';

import { useGetIsFocused } from './useGetIsFocused';

/** Runs when the member returns to the screen, even if it was mounted below another one, but not when it opens. */
export function useRunOnReturnToScreen(callback: () => void) {
  const [wasFocusedOnMount] = useState(useGetIsFocused());
  const hasLeft = useRef(!wasFocusedOnMount);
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
