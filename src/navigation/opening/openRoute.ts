import { router, useNavigationContainerRef, type Href } from 'expo-router';
import { findFocusedRoute, StackActions, type NavigationState } from 'expo-router/react-navigation';
import { useCallback } from 'react';

import { TAB_SCREENS } from '@/constants/routes';

import { queueNavigation } from './queueNavigation';
import { toPath } from './toPath';

const tabScreens: ReadonlySet<string> = new Set(Object.values(TAB_SCREENS));

/** Whether the route is in exactly one of the tabs; "wine/details" and "printableWineList" are in all. */
export const isInTabs = (routeName: string) => tabScreens.has(routeName);

type Params = Record<string, string>;
type IsWanted = (route: { key: string; params?: object }) => boolean;
type Step = { route: string; target: string; above: number };

const isAboutAnother = (shown: Params = {}, wanted: Params) =>
  ['iNote', 'iWine', 'wineId'].some((id) => shown[id] && wanted[id] && shown[id] !== wanted[id]);

/** The path through the navigators to the topmost wanted route of that name, or to "(tabs)". Skips hidden tabs. */
function findMounted(
  state: NavigationState,
  name: string,
  isWanted: IsWanted,
  parents: string[] = [],
): Step[] | undefined {
  for (let index = state.routes.length - 1; index >= 0; index--) {
    if (state.type === 'tab' && index !== state.index) continue;
    const route = state.routes[index]!;
    const parts = [...parents, ...route.name.split('/')];
    const found = name === '(tabs)' ? route.name === name : !route.state && toPath(parts) === name && isWanted(route);
    const below = found ? [] : route.state && findMounted(route.state as NavigationState, name, isWanted, parts);
    const above = state.type === 'stack' ? state.routes.length - 1 - index : 0;
    if (below) return [{ route: route.name, target: state.key, above }, ...below];
  }
}

export type OpenRoute = (
  name: string,
  /** Replaces the params of a mounted route; without any, it keeps its own. */
  params?: Record<string, string>,
  /**
   * If the route isn't mounted, "navigate" opens it on top of the current one, and "dismissTo" replaces that. "push"
   * opens it on top even if it is mounted, so that the member can go back through both copies.
   */
  otherwise?: 'navigate' | 'dismissTo' | 'push',
) => void;

/**
 * Goes back to the route if it is mounted, otherwise opens it.
 * `router.navigate` would push a second copy of a screen that is below the current one. That is right for the pages of
 * other members, notes and wines, where "back" returns to the previous one, and for callers that pass "push".
 */
export function useOpenRoute(): OpenRoute {
  const navigation = useNavigationContainerRef();
  return useCallback(
    (name, params = {}, otherwise = 'navigate') => {
      // Browsers read "//name" and "/\name" as another host, and some names come from URLs that anybody can write.
      if (/^[/\\]/.test(name)) return;
      queueNavigation(() => {
        const href = { pathname: `/${name}`, params } as Href;
        const hasParams = Object.keys(params).length > 0;
        const isOtherMember = name.startsWith('user/') && hasParams && otherwise === 'navigate';
        if (isOtherMember || otherwise === 'push') return router.push(href);

        const inTabs = isInTabs(name);
        const state = navigation.getRootState();
        const current = findFocusedRoute(state);
        // The current page changes its wine when the member chooses another vintage.
        const isWanted: IsWanted = ({ key, params: shown }) =>
          key === current?.key || !isAboutAnother(shown as Params, params);
        const mounted = findMounted(state, name, isWanted);
        const mountedPath = mounted ?? (inTabs ? findMounted(state, '(tabs)', isWanted) : undefined);
        for (const { above, target } of mountedPath ?? []) {
          if (above) navigation.dispatch({ ...StackActions.pop(above), target });
        }
        const last = mounted?.at(-1);
        const open = () => router[inTabs ? 'navigate' : otherwise](href, { withAnchor: inTabs });
        if (!last) return mountedPath?.some(({ above }) => above) ? queueNavigation(open) : open();
        if (hasParams) navigation.dispatch({ ...StackActions.popTo(last.route, params), target: last.target });
      });
    },
    [navigation],
  );
}
