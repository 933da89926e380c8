import { NavigationContext } from 'expo-router/react-navigation';
import { use, useCallback } from 'react';

/**
 * Returns a function for effects: it runs a callback whenever this screen gets focus, and the callback's cleanup when
 * it loses focus. `useIsScreenFocused` would re-render the whole screen each time, just when the member waits for the
 * next one. Components outside of screens count as focused.
 */
export function useRunWhileFocused() {
  const navigation = use(NavigationContext);
  return useCallback(
    (begin: () => void | (() => void)) => {
      let isRunning = false;
      let end: void | (() => void);
      const start = () => {
        // The navigator also emits `focus` for the screen that it opens with.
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
