import { pageUrl } from '../browser/pageUrl';
import { createInbox } from './createInbox';
import type { IncomingLinks } from './types';

const { deliver, watchLinks } = createInbox();

/** Pages receive no links: tests and the console pass them in, with `openIncomingLink('quorvel://home')`. */
export const listenForLinks = () => void Object.assign(globalThis, { openIncomingLink: deliver });

/** The page's URL counts as a link into the app, except on pages that work without signing in. */
const { opened = '/' } = pageUrl;
const startingLink = /^\/(auth\/.*)?(\?|$)/.test(opened) ? undefined : `quorvel:/${opened}`;

export const incomingLinks: IncomingLinks = { getStartingLink: async () => startingLink, watchLinks };
