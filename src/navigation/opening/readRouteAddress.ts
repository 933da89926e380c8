import { isRoute } from '@/constants/routes';
import { withoutRouterOrders } from '@/utils/pageAddresses';

/** The screen that an address within the app stands for, with its parameters; nothing when the app has none there. */
export function readRouteAddress(address: string) {
  const [path = '', query = ''] = withoutRouterOrders(address).split(/\?(.*)/s);
  const route = path.slice(1);
  return isRoute(route) ? { route, params: Object.fromEntries(new URLSearchParams(query)) } : undefined;
}
