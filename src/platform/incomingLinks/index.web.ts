import { pageUrl } from '../browser/pageUrl';
import { createInbox } from './createInbox';
import type { IncomingLinks } from './types';

const { deliver, watchLinks } = createInbox();

/** No system hands links to a page: tests and the browser's console do, with `openIncomingLink('quorvel://home')`. */
export const listenForLinks = () => void Object.assign(globalThis, { openIncomingLink: deliver });

/** The address of the page stands for a link of the app, save for the pages that need no member. */
const { opened = '/' } = pageUrl;
const startingLink = /^\/(auth\/.*)?(\?|$)/.test(opened) ? undefined : `quorvel:/${opened}`;

export const incomingLinks: IncomingLinks = { getStartingLink: async () => startingLink, watchLinks };
