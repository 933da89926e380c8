// Internal to the router: there is no public API for this.
import { routeInfoSubscribe } from 'expo-router/build/global-state/routeInfoCache';
import { store } from 'expo-router/build/global-state/store';
import * as routeInfoHooks from 'expo-router/build/global-state/useRouteInfo';
import { NavigationContext } from 'expo-router/react-navigation';
import { use, useCallback, useSyncExternalStore } from 'react';

function useRouteInfo() {
  const navigation = use(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) =>
      routeInfoSubscribe(() => {
        if (navigation?.isFocused() ?? true) onChange();
      }),
    [navigation],
  );
  return useSyncExternalStore(subscribe, store.getRouteInfo);
}

/**
 * Keeps hooks that read the current route from re-rendering covered screens: most buttons use one for analytics. The
 * router's own hook re-renders them on each navigation, before the next screen shows.
 */
export function pauseCoveredRouteHooks() {
  Object.assign(routeInfoHooks, { useRouteInfo });
}
