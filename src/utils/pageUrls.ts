/** Parameters that tell the router which nested screen to open. */
const ROUTER_PARAMS = ['initial', 'params', 'path', 'pop', 'screen', 'state'];

/** To compare parameters, the router calls methods of `Object.prototype`, and throws if a parameter shadows one. */
const isHarmful = (name: string) => ROUTER_PARAMS.includes(name) || name in Object.prototype;

/**
 * An address that anybody may have written, without the parameters that the router would take for its own. It begins with
 * one slash: after two, browsers expect the name of a host, and to them a backslash is one too.
 */
export function stripRouterParams(written: string): string {
  const address = written.replace(/^[/\\]*/, '/');
  const [path = '', query] = address.split(/\?(.*)/s);
  if (!query) return address;
  const harmless = query.split('&').filter((part) => ![...new URLSearchParams(part).keys()].some(isHarmful));
  return harmless.length ? `${path}?${harmless.join('&')}` : path;
}

/** Some pages stand in every tab. Unless the address names one, the router opens them in the first by the alphabet. */
export const placeInTab = (address: string, tab: string): string =>
  /^\/(wine\/details|printableWineList)(\?|$)/.test(address) ? `/${tab}${address}` : address;
