import { Linking } from 'react-native';

import { createInbox } from './createInbox';
import type { IncomingLinks } from './types';

const { deliver, watchLinks } = createInbox();
/** From the start on: a link may come before any screen watches. */
export const listenForLinks = () => void Linking.addEventListener('url', ({ url }) => deliver(url));

export const incomingLinks: IncomingLinks = {
  getStartingLink: async () => (await Linking.getInitialURL()) ?? undefined,
  watchLinks,
};
