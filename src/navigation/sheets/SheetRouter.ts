import {
  StackRouter,
  type NavigationAction,
  type ParamListBase,
  type Router,
  type StackNavigationState,
  type StackRouterOptions,
} from 'expo-router/react-navigation';

export type SheetState = StackNavigationState<ParamListBase>;

/** A stack whose initial route, which contains the pages, always stays at the bottom, even if a link opens a sheet. */
export function SheetRouter(options: StackRouterOptions): Router<SheetState, NavigationAction> {
  const router = StackRouter(options) as Router<SheetState, NavigationAction>;

  const withPagesBelow = <State extends Pick<SheetState, 'routes'>>(
    pages: SheetState['routes'],
    state: State,
  ): State =>
    state.routes[0]?.name === options.initialRouteName
      ? state
      : { ...state, routes: [...pages, ...state.routes], index: state.routes.length };

  return {
    ...router,
    getRehydratedState: (partial, config) =>
      withPagesBelow(router.getInitialState(config).routes, router.getRehydratedState(partial, config)),
    getStateForAction(state, action, config) {
      const next = router.getStateForAction(state, action, config) as SheetState | null;
      return next && withPagesBelow(state.routes.slice(0, 1), next);
    },
  };
}
