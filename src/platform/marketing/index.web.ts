import { keepSentRecord } from '../sentRecords';
import type { Marketing } from './types';

export const marketing: Marketing = {
  handleAppLink: async (link) => keepSentRecord('marketing', 'link', link),
};
