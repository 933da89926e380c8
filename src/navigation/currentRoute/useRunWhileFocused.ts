import { NavigationContext } from 'expo-router/react-navigation';
import { use, useCallback } from 'react';

/**
 * Gives a function for effects: it runs a step whenever this screen comes to the front, and what the step returns once
 * another screen covers it. With `useIsScreenFocused`, the whole screen would be drawn anew at each of these moments, just
 * when the member waits for the next one. What stands outside of all screens is always in front.
 */
export function useRunWhileFocused() {
  const navigation = use(NavigationContext);
  return useCallback(
    (begin: () => void | (() => void)) => {
      let isRunning = false;
      let end: void | (() => void);
      const start = () => {
        // The navigator also tells of the screen with which it opens.
        if (isRunning) return;
        isRunning = true;
        end = begin();
      };
      const stop = () => {
        isRunning = false;
        end?.();
        end = undefined;
      };
      const subscriptions = [navigation?.addListener('focus', start), navigation?.addListener('blur', stop)];
      if (navigation?.isFocused() ?? true) start();
      return () => {
        subscriptions.forEach((unsubscribe) => unsubscribe?.());
        stop();
      };
    },
    [navigation],
  );
}
