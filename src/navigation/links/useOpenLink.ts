import { useNavigationContainerRef, useRouter, type Href } from 'expo-router';
import { CommonActions, type NavigationState } from 'expo-router/react-navigation';

import { getSessionId } from '@/api/client/apiClient';
import { ROUTES } from '@/constants/routes';

import { useOpenRoute } from '../opening/openRoute';
import { resolveAppPath } from './resolveAppPath';

/**
 * Where the member was when the link came. Its own screen lies in the home tab, so that opening it leaves whatever tab
 * was in front.
 */
let placeBeforeLink: { state: NavigationState; session: string } | undefined;

/** Opens an address of the app over the current screen. An unknown one opens nothing. */
export function useOpenLink() {
  const navigation = useNavigationContainerRef();
  const router = useRouter();
  const openRoute = useOpenRoute();

  return (address: string) => {
    const target = resolveAppPath(address);
    if (target?.link) {
      const session = getSessionId();
      // The screen of a link right before this one may still be there.
      if (placeBeforeLink?.session !== session) placeBeforeLink = { state: navigation.getRootState(), session };
      router.push(target.link as Href);
    } else if (target?.route) openRoute(target.route, target.params);
  };
}

/** Takes the link's screen away and brings the member back to where the link found them, or home. */
export function useLeaveLink() {
  const navigation = useNavigationContainerRef();
  const openRoute = useOpenRoute();

  return () => {
    if (placeBeforeLink?.session === getSessionId()) navigation.dispatch(CommonActions.reset(placeBeforeLink.state));
    else openRoute(ROUTES.HOME);
    placeBeforeLink = undefined;
  };
}
