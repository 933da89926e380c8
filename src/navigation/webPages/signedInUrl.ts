import { DESKTOP_BASE_URL, isServiceHost, SUPPORT_URL } from '@/platform/webUrls';

export type LinkData = Record<string, string | number | boolean>;

/** Whether the page can open with the member signed in: all of the service's can, except its support site. */
export function isServiceLink(link: string) {
  const { host, hostname, pathname } = new URL(link);
  const support = new URL(SUPPORT_URL);
  return isServiceHost(hostname) && !(host === support.host && pathname.startsWith(support.pathname));
}

/** The page on the web host to which the sign-in redirects. */
export function getRedirectTarget(link: string, data: LinkData = {}) {
  const { pathname, search } = new URL(link);
  const { pathname: base } = new URL(DESKTOP_BASE_URL);
  const path = pathname.startsWith(`${base}/`) ? pathname.slice(base.length) : pathname;
  const query = new URLSearchParams(Object.entries({ mp: 'rna', ...data }).map(([name, value]) => [name, `${value}`]));
  // More than one slash at the start would mean another host.
  return `${path.replace(/^[\\/]*/, '/')}${search ? `${search}&` : '?'}${query}`;
}

export const getSignedInUrl = (token: string, target: string) =>
  `${DESKTOP_BASE_URL}/m/v2/signin/sso?token=${token}&redir=${encodeURIComponent(target)}`;
