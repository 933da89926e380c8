import { ROUTES } from '@/constants/routes';
import { placeInTab } from '@/utils/pageUrls';
import { getRoutePath } from '@/navigation/links/linkKinds';

/**
 * Tells the router where to begin. Links that come later are none of its business: it would open them on top of a
 * second tab bar, and again after the sign-in.
 */
export const redirectSystemPath = ({ path, initial }: { path: string; initial: boolean }) =>
  initial ? placeInTab(getRoutePath(path) ?? '/', ROUTES.HOME_STACK) : null;
