import { useNavigationContainerRef, useRouter, type Href } from 'expo-router';
import { CommonActions, type NavigationState } from 'expo-router/react-navigation';

import { ROUTES } from '@/constants/routes';

import { useOpenRoute } from '../opening/openRoute';
import { readAppAddress } from './readAppAddress';

/**
 * Where the member was when the link came. Its own screen lies in the home tab, so that opening it leaves whatever tab
 * was in front.
 */
let placeBeforeLink: NavigationState | undefined;

/** Opens an address of the app over the current screen. An unknown one opens nothing. */
export function useOpenLink() {
  const navigation = useNavigationContainerRef();
  const router = useRouter();
  const openRoute = useOpenRoute();

  return (address: string) => {
    const target = readAppAddress(address);
    if (target?.link) {
      // The screen of a link right before this one may still be there.
      placeBeforeLink ??= navigation.getRootState();
      router.push(target.link as Href);
    } else if (target?.route) openRoute(target.route, target.params);
  };
}

/** Takes the link's screen away and brings the member back to where the link found them, or home. */
export function useLeaveLink() {
  const navigation = useNavigationContainerRef();
  const openRoute = useOpenRoute();

  return () => {
    if (placeBeforeLink) navigation.dispatch(CommonActions.reset(placeBeforeLink));
    else openRoute(ROUTES.HOME);
    placeBeforeLink = undefined;
  };
}
