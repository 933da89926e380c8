import type { IncomingLinks } from './types';

const EVENT = 'incominglink';

/** No system hands links to a page: tests and the browser's console do, with `openIncomingLink('quorvel://home')`. */
const openIncomingLink = (link: string) => dispatchEvent(new CustomEvent(EVENT, { detail: link }));

Object.assign(globalThis, { openIncomingLink });

/** The address of the page stands for a link of the app, save for the pages that need no member. */
const { pathname, search } = location;
const startingLink = /^\/(auth\/.*)?$/.test(pathname) ? undefined : `quorvel:/${pathname}${search}`;

export const incomingLinks: IncomingLinks = {
  getStartingLink: async () => startingLink,
  watchLinks(onLink) {
    const listener = (event: Event) => onLink((event as CustomEvent<string>).detail);
    addEventListener(EVENT, listener);
    return () => removeEventListener(EVENT, listener);
  },
};
