import { ROUTES } from '@/constants/routes';
import { placeInTab, withoutRouterOrders } from '@/utils/pageAddresses';

import { deviceStorage, tabStorage } from '../../storage/pageStorage';
import type { PageAddress } from './types';

const TAB = 'tab';
const START = 'start';

const opened = withoutRouterOrders(location.pathname + location.search);

// Before the router reads it.
const tab = tabStorage.getItem(TAB) ?? ROUTES.HOME_STACK;
const start = opened === '/' ? withoutRouterOrders(deviceStorage.getItem(START) ?? opened) : opened;
history.replaceState(history.state, '', placeInTab(start, tab) + location.hash);

export const pageAddress: PageAddress = {
  opened,
  keepTab: (name) => tabStorage.setItem(TAB, name),
  keepStart: (address) => (address ? deviceStorage.setItem(START, address) : deviceStorage.removeItem(START)),
};
