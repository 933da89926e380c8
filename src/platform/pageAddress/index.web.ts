import { ROUTES } from '@/constants/routes';
import { placeInTab, withoutRouterOrders } from '@/utils/pageAddresses';

import type { PageAddress } from './types';

const TAB = 'tab';
const START = 'start';

const opened = withoutRouterOrders(location.pathname + location.search);

// Before the router reads it.
const tab = sessionStorage.getItem(TAB) ?? ROUTES.HOME_STACK;
const start = opened === '/' ? (localStorage.getItem(START) ?? opened) : opened;
history.replaceState(history.state, '', placeInTab(start, tab) + location.hash);

export const pageAddress: PageAddress = {
  opened,
  keepTab: (name) => sessionStorage.setItem(TAB, name),
  keepStart: (address) => (address ? localStorage.setItem(START, address) : localStorage.removeItem(START)),
};
