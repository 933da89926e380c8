import { isRoute } from '@/constants/routes';
import { stripRouterParams } from '@/utils/pageUrls';

import { toPath } from '../opening/toPath';
import { hasLinkScreen } from './linkKinds';

/**
 * What an address within the app opens: a screen with its parameters, or the screen of a link, which leads on to another
 * one. Nothing when the app has none there. The address may name the groups in which the router keeps the screen.
 */
export function resolveAppPath(address: string) {
  const [path = '', query = ''] = stripRouterParams(address).split(/\?(.*)/s);
  const written = path.slice(1);
  const name = isRoute(written) ? written : toPath(written.split('/'));
  if (isRoute(name)) return { route: name, params: Object.fromEntries(new URLSearchParams(query)) };
  return hasLinkScreen(`/${name}`) ? { link: query ? `/${name}?${query}` : `/${name}` } : undefined;
}
