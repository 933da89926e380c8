import { useNavigationContainerRef } from 'expo-router';
import type { NavigationState } from 'expo-router/react-navigation';
import { useCallback } from 'react';

import { toPath } from '../opening/toPath';
import { getTab } from './useGetCurrentTab';

/**
 * Gives a function that tells where the member is. For presses in the rows of lists: with a hook that follows the route,
 * every row would draw anew whenever the member moves on.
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
