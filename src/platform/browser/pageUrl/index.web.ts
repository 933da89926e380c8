import { ROUTES } from '@/constants/routes';
import { placeInTab, stripRouterParams } from '@/utils/pageUrls';

import { tabStorage } from '../../storage/pageStorage';
import type { PageUrl } from './types';

const TAB = 'tab';

const opened = stripRouterParams(location.pathname + location.search);

// Before the router reads the URL.
const tab = tabStorage.getItem(TAB) ?? ROUTES.HOME_STACK;
history.replaceState(history.state, '', placeInTab(opened, tab) + location.hash);

export const pageUrl: PageUrl = { opened, saveTab: (name) => tabStorage.setItem(TAB, name) };
