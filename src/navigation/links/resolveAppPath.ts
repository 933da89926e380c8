import { isRoute } from '@/constants/routes';
import { hasLinkScreen } from '@/platform/linkKinds';
import { stripRouterParams } from '@/utils/pageUrls';

import { toPath } from '../opening/toPath';

/**
 * Resolves a URL within the app to a route with its params, or to a link screen, which closes itself and opens another.
 * Returns `undefined` if there is neither. The URL may contain route groups, such as "(tabs)".
 */
export function resolveAppPath(url: string) {
  const [path = '', query = ''] = stripRouterParams(url).split(/\?(.*)/s);
  const written = path.slice(1);
  const name = isRoute(written) ? written : toPath(written.split('/'));
  if (isRoute(name)) return { route: name, params: Object.fromEntries(new URLSearchParams(query)) };
  return hasLinkScreen(`/${name}`) ? { link: query ? `/${name}?${query}` : `/${name}` } : undefined;
}
