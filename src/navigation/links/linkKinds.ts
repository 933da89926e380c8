import { WEB_HOSTS } from '@/platform/webUrls';
import { stripRouterParams } from '@/utils/pageUrls';

export const APP_SCHEME = 'quorvel://';

export const isAppLink = (link: string) => link.startsWith(APP_SCHEME);

/** The app's own address for a link of the app or to a page of the service; nothing for the short links of others. */
export function getRoutePath(link: string): string | undefined {
  const start = isAppLink(link) ? APP_SCHEME : WEB_HOSTS.find((host) => link.startsWith(host));
  if (!start) return undefined;
  const path = link.slice(start.length);
  // The name of a longer host may begin like that of the service.
  if (!isAppLink(link) && !/^([/?#]|$)/.test(path)) return undefined;
  return stripRouterParams(path);
}

const LINK_PAGES = /^\/([bnw]|(default|emailvalidate|list|note|user|wine)\.asp|m\/(notes|wines)\/[^/]+)$/;
const FORWARD_LINKS =
  /^\/forward\/(activity|profile|(bottles\/(add|consume|view)|collection|note|profile|search|user\/view)\/[^/]+)$/;

/** Whether the address has a screen that only leads on to another one. */
export const hasLinkScreen = (path: string) => LINK_PAGES.test(path) || FORWARD_LINKS.test(path);

/** What a report may tell about a link: its query can hold a token. */
export const withoutQuery = (link: string) => link.replace(/[?#].*$/s, '');
