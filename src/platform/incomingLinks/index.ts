import { Linking } from 'react-native';
import type { IncomingLinks } from './types';

export const incomingLinks: IncomingLinks = {
  getStartingLink: async () => (await Linking.getInitialURL()) ?? undefined,
  watchLinks(onLink) {
    const subscription = Linking.addEventListener('url', ({ url }) => onLink(url));
    return () => subscription.remove();
  },
};
