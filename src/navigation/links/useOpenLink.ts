import { useNavigationContainerRef, useRouter, type Href } from 'expo-router';
import { CommonActions, type NavigationState } from 'expo-router/react-navigation';

import { getSessionId } from '@/api/client/apiClient';
import { ROUTES } from '@/constants/routes';

import { useOpenRoute } from '../opening/openRoute';
import { queueNavigation } from '../opening/queueNavigation';
import { resolveAppPath } from './resolveAppPath';

/**
 * The navigation state from before the link was opened. Link screens are in the home tab, so opening one leaves any
 * other tab.
 */
let stateBeforeLink: { state: NavigationState; session: string } | undefined;

/** Opens a URL within the app. Does nothing if it is unknown. */
export function useOpenLink() {
  const navigation = useNavigationContainerRef();
  const router = useRouter();
  const openRoute = useOpenRoute();

  return (url: string) => {
    const target = resolveAppPath(url);
    if (target?.link) {
      const session = getSessionId();
      // Keeps the state from before an earlier link, whose screen may still be open.
      if (stateBeforeLink?.session !== session) stateBeforeLink = { state: navigation.getRootState(), session };
      router.push(target.link as Href);
    } else if (target?.route) openRoute(target.route, target.params);
  };
}

/**
 * Closes the link screen by restoring the navigation state from before the link, or opens home. Then runs `open`, which
 * may open a screen.
 */
export function useLeaveLink() {
  const navigation = useNavigationContainerRef();
  const openRoute = useOpenRoute();

  return (open?: () => unknown) => {
    const previous = stateBeforeLink?.session === getSessionId() ? stateBeforeLink : undefined;
    stateBeforeLink = undefined;
    // Without a previous state, this only defers what follows: when a link starts the app on a phone, the router knows the
    // home screen below only once all have rendered. It would open a second one above the link screen, and "back" would
    // open the link again.
    queueNavigation(() => previous && navigation.dispatch(CommonActions.reset(previous.state)));
    if (!previous) openRoute(ROUTES.HOME);
    open?.();
  };
}
