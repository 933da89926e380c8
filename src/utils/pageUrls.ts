/** Parameters that tell the router which nested screen to open. */
const ROUTER_PARAMS = ['initial', 'params', 'path', 'pop', 'screen', 'state'];

/** To compare parameters, the router calls methods of `Object.prototype`, and throws if a parameter shadows one. */
const isUnsafe = (name: string) => ROUTER_PARAMS.includes(name) || name in Object.prototype;

/**
 * Sanitizes an untrusted path: removes the parameters that the router would interpret. The result begins with a single
 * slash, because browsers read "//name" as a host, and treat backslashes as slashes.
 */
export function stripRouterParams(written: string): string {
  const url = written.replace(/^[/\\]*/, '/');
  const [path = '', query] = url.split(/\?(.*)/s);
  if (!query) return url;
  const safeParams = query.split('&').filter((part) => ![...new URLSearchParams(part).keys()].some(isUnsafe));
  return safeParams.length ? `${path}?${safeParams.join('&')}` : path;
}

/** Some pages exist in every tab. Without a tab in the path, the router opens them in the alphabetically first one. */
export const placeInTab = (url: string, tab: string): string =>
  /^\/(wine\/details|printableWineList)(\?|$)/.test(url) ? `/${tab}${url}` : url;
