import { NavigationContext } from 'expo-router/react-navigation';
import { use, useCallback, useSyncExternalStore } from 'react';

import { afterFrame } from '@/utils/afterFrame';

/**
 * False while another screen covers this one, always true outside of screens.
 * For effects use `useRunWhileFocused`, which doesn't re-render the screen.
 */
export function useIsScreenFocused(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      let cancel = () => {};
      // Lets the screen that covers this one show first.
      const onBlur = () => {
        cancel();
        cancel = afterFrame(onChange);
      };
      const subscriptions = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onBlur)];
      return () => {
        cancel();
        subscriptions.forEach((unsubscribe) => unsubscribe?.());
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
