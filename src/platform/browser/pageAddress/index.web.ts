import { ROUTES } from '@/constants/routes';
import { placeInTab, withoutRouterOrders } from '@/utils/pageAddresses';

import { tabStorage } from '../../storage/pageStorage';
import type { PageAddress } from './types';

const TAB = 'tab';

const opened = withoutRouterOrders(location.pathname + location.search);

// Before the router reads it.
const tab = tabStorage.getItem(TAB) ?? ROUTES.HOME_STACK;
history.replaceState(history.state, '', placeInTab(opened, tab) + location.hash);

export const pageAddress: PageAddress = { opened, keepTab: (name) => tabStorage.setItem(TAB, name) };
