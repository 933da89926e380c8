/** With these parameters a screen tells the router which screen to open within it. */
const ORDERS = ['initial', 'params', 'path', 'pop', 'screen', 'state'];

/** The router also compares parameters by methods that every object has, and fails when a text bears such a name. */
const isHarmful = (name: string) => ORDERS.includes(name) || name in Object.prototype;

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
