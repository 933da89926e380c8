import { useNavigationContainerRef } from 'expo-router';
import type { NavigationState } from 'expo-router/react-navigation';
import { useCallback } from 'react';

import { toPath } from '../opening/toPath';
import { getTab } from './useGetCurrentTab';

/**
 * Returns a function that reads the current route. For press handlers in list rows: a hook that subscribes to the route
 * would re-render every row on each navigation.
 */
export function useReadRoute() {
  const navigation = useNavigationContainerRef();
  return useCallback(() => {
    const segments: string[] = [];
    let state: NavigationState | undefined = navigation.getRootState();
    while (state) {
      const route: NavigationState['routes'][number] = state.routes[state.index]!;
      segments.push(...route.name.split('/'));
      state = route.state as NavigationState | undefined;
    }
    return { pathName: `/${toPath(segments)}`, tab: getTab(segments) };
  }, [navigation]);
}
