import { router, useNavigationContainerRef, type Href } from 'expo-router';
import { StackActions, type NavigationState } from 'expo-router/react-navigation';
import { useCallback } from 'react';

import { TAB_SCREENS } from '@/constants/routes';

import { runAfterEvent } from './runAfterEvent';
import { toPath } from './toPath';

const tabScreens: ReadonlySet<string> = new Set(Object.values(TAB_SCREENS));

/** Whether the route lies in exactly one of the tabs; "wine/details" and "printableWineList" lie in all. */
export const isInTabs = (routeName: string) => tabScreens.has(routeName);

type Step = { route: string; target: string; above: number };

/** The way down to the topmost mounted route of that name, or to "(tabs)"; hidden tabs are left aside. */
function findMounted(state: NavigationState, name: string, parents: string[] = []): Step[] | undefined {
  for (let index = state.routes.length - 1; index >= 0; index--) {
    if (state.type === 'tab' && index !== state.index) continue;
    const route = state.routes[index]!;
    const parts = [...parents, ...route.name.split('/')];
    const found = name === '(tabs)' ? route.name === name : !route.state && toPath(parts) === name;
    const below = found ? [] : route.state && findMounted(route.state as NavigationState, name, parts);
    const above = state.type === 'stack' ? state.routes.length - 1 - index : 0;
    if (below) return [{ route: route.name, target: state.key, above }, ...below];
  }
}

export type OpenRoute = (
  name: string,
  /** Replace those of a mounted route. Without any, it is found as the member left it. */
  params?: Record<string, string>,
  /**
   * What to do when the route isn't mounted: open it over the current one, or put it in its place. With "push" it opens
   * over the current one in any case, and the way back leads through both.
   */
  otherwise?: 'navigate' | 'dismissTo' | 'push',
) => void;

/**
 * Goes back to the route when it is mounted; else opens it.
 * The router's own `navigate` would push a second copy of a screen that lies below the current one. That is right for
 * other members' pages, where the way back leads from one member to the next, and for those who ask for it.
 */
export function useOpenRoute(): OpenRoute {
  const navigation = useNavigationContainerRef();
  return useCallback(
    (name, params = {}, otherwise = 'navigate') => {
      // Browsers would take "//name" for another host, and "/\name" too. Some come from addresses that anybody can write.
      if (/^[/\\]/.test(name)) return;
      const href = { pathname: `/${name}`, params } as Href;
      const hasParams = Object.keys(params).length > 0;
      const isOtherMember = name.startsWith('user/') && hasParams && otherwise === 'navigate';
      if (isOtherMember || otherwise === 'push') return router.push(href);

      const inTabs = isInTabs(name);
      const mounted = findMounted(navigation.getRootState(), name);
      const way = mounted ?? (inTabs ? findMounted(navigation.getRootState(), '(tabs)') : undefined);
      for (const { above, target } of way ?? []) {
        if (above) navigation.dispatch({ ...StackActions.pop(above), target });
      }
      const last = mounted?.at(-1);
      const open = () => router[inTabs ? 'navigate' : otherwise](href, { withAnchor: inTabs });
      // Closed and opened in one step, browsers would put the new screen in place of the one beneath.
      if (!last) return way?.some(({ above }) => above) ? runAfterEvent(open) : open();
      if (hasParams) navigation.dispatch({ ...StackActions.popTo(last.route, params), target: last.target });
    },
    [navigation],
  );
}
