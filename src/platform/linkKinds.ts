import { stripRouterParams } from '@/utils/pageUrls';

import { WEB_HOSTS } from './webUrls';

export const APP_SCHEME = 'quorvel://';

export const isAppLink = (link: string) => link.startsWith(APP_SCHEME);

/** The app's path for an app link or a page of the service, undefined for others, such as short links. */
export function getRoutePath(link: string): string | undefined {
  const start = isAppLink(link) ? APP_SCHEME : WEB_HOSTS.find((host) => link.startsWith(host));
  if (!start) return undefined;
  const path = link.slice(start.length);
  // Another host may start with the service's, as "quorvel.com.example.com" does.
  if (!isAppLink(link) && !/^([/?#]|$)/.test(path)) return undefined;
  return stripRouterParams(path);
}

const LINK_PAGES = /^\/([bnw]|(default|emailvalidate|list|note|user|wine)\.asp|m\/(notes|wines)\/[^/]+)$/;
const FORWARD_LINKS =
  /^\/forward\/(activity|profile|(bottles\/(add|consume|view)|collection|note|profile|search|user\/view)\/[^/]+)$/;

/** Whether the path belongs to a link screen, which closes itself and opens another. */
export const hasLinkScreen = (path: string) => LINK_PAGES.test(path) || FORWARD_LINKS.test(path);

/** For reports, since the query may contain a token. */
export const withoutQuery = (link: string) => link.replace(/[?#].*$/s, '');
