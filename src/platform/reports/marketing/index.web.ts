import { configuration } from '../../configuration';
import { logSentRecord } from '../sentRecords';
import type { Marketing } from './types';

const send = (operation: string, ...details: unknown[]) => {
  if (configuration.iterableApiKey) logSentRecord('marketing', operation, ...details);
};

export const marketing: Marketing = {
  initialise: () => send('initialise'),
  setMember: (email) => send('member', email),
  handleAppLink: async (link) => send('link', link),
};
