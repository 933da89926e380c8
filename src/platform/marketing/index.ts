import { Iterable } from '@iterable/react-native-sdk';

import type { Marketing } from './types';

export const marketing: Marketing = {
  async handleAppLink(link) {
    await Iterable.handleAppLink(link);
  },
};
