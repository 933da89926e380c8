import { ROUTES } from '@/constants/routes';
import { placeInTab, withoutRouterOrders } from '@/utils/pageAddresses';

import type { PageAddress } from './types';

const TAB = 'tab';

const opened = withoutRouterOrders(location.pathname + location.search);

// Before the router reads it.
const tab = sessionStorage.getItem(TAB) ?? ROUTES.HOME_STACK;
history.replaceState(history.state, '', placeInTab(opened, tab) + location.hash);

export const pageAddress: PageAddress = { opened, keepTab: (name) => sessionStorage.setItem(TAB, name) };
