// Parts of the router's own, for want of a public way.
import { routeInfoSubscribe } from 'expo-router/build/global-state/routeInfoCache';
import { store } from 'expo-router/build/global-state/store';
import * as followers from 'expo-router/build/global-state/useRouteInfo';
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
 * What asks for the current path, as most buttons do for their reports, follows it only while its screen is in front. By
 * the router's own hook, covered screens are drawn anew at each step, before the next one shows.
 */
export function pauseCoveredRouteHooks() {
  Object.assign(followers, { useRouteInfo });
}
