import { NavigationContext } from 'expo-router/react-navigation';
import { use, useCallback, useSyncExternalStore } from 'react';

import { afterFrame } from '@/utils/afterFrame';

/**
 * False while another screen covers this one. What stands outside of all screens is always in front.
 * Effects alone do with `useRunWhileFocused`, which doesn't draw the screen anew.
 */
export function useIsScreenFocused(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      let callOff = () => {};
      // The screen that covers this one shows first.
      const onBlur = () => {
        callOff();
        callOff = afterFrame(onChange);
      };
      const subscriptions = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onBlur)];
      return () => {
        callOff();
        subscriptions.forEach((unsubscribe) => unsubscribe?.());
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
