import { WEB_HOSTS } from '@/platform/webAddresses';

export const APP_SCHEME = 'quorvel://';

export const isAppLink = (link: string) => link.startsWith(APP_SCHEME);

/** The app's own address for a link of the app or to a page of the service; nothing for the short links of others. */
export function getRoutePath(link: string): string | undefined {
  const start = isAppLink(link) ? APP_SCHEME : WEB_HOSTS.find((host) => link.startsWith(host));
  if (!start) return undefined;
  const path = link.slice(start.length);
  // The name of a longer host may begin like that of the service.
  return isAppLink(link) || /^([/?#]|$)/.test(path) ? path.replace(/^\/*/, '/') : undefined;
}
