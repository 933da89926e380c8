import { withoutRouterOrders } from '@/utils/withoutRouterOrders';

import { createInbox } from './createInbox';
import type { IncomingLinks } from './types';

const { deliver, watchLinks } = createInbox();

// No system hands links to a page: tests and the browser's console do, with `openIncomingLink('quorvel://home')`.
Object.assign(globalThis, { openIncomingLink: deliver });

// Before the router reads it.
const address = location.pathname + location.search;
const harmless = withoutRouterOrders(address);
if (harmless !== address) history.replaceState(history.state, '', harmless + location.hash);

/** The address of the page stands for a link of the app, save for the pages that need no member. */
const { pathname, search } = location;
const startingLink = /^\/(auth\/.*)?$/.test(pathname) ? undefined : `quorvel:/${pathname}${search}`;

export const incomingLinks: IncomingLinks = { getStartingLink: async () => startingLink, watchLinks };
