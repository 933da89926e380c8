import { Linking } from 'react-native';

import { createInbox } from './createInbox';
import type { IncomingLinks } from './types';

const { deliver, watchLinks } = createInbox();
Linking.addEventListener('url', ({ url }) => deliver(url));

export const incomingLinks: IncomingLinks = {
  getStartingLink: async () => (await Linking.getInitialURL()) ?? undefined,
  watchLinks,
};
