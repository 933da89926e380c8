import { Linking } from 'react-native';

import { createInbox } from './createInbox';
import type { IncomingLinks } from './types';

const { deliver, watchLinks } = createInbox();
/** Call at start-up: a link may arrive before any screen listens. */
export const listenForLinks = () => void Linking.addEventListener('url', ({ url }) => deliver(url));

export const incomingLinks: IncomingLinks = {
  getStartingLink: async () => (await Linking.getInitialURL()) ?? undefined,
  watchLinks,
};
