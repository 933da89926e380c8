import { ROUTES } from '@/constants/routes';
import { placeInTab } from '@/utils/pageUrls';
import { getRoutePath } from '@/platform/linkKinds';

/**
 * Returns the path that the router starts with. Ignores later links: the router would open them on top of a second tab
 * bar, and again after the sign-in.
 */
export const redirectSystemPath = ({ path, initial }: { path: string; initial: boolean }) =>
  initial ? placeInTab(getRoutePath(path) ?? '/', ROUTES.HOME_STACK) : null;
