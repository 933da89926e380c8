import { NavigationContext } from 'expo-router/react-navigation';
import { use, useCallback, useSyncExternalStore } from 'react';

/** False while another screen covers this one. What stands outside of all screens is always in front. */
export function useIsScreenInFront(): boolean {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const subscriptions = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)];
      return () => subscriptions.forEach((unsubscribe) => unsubscribe?.());
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
