import { logSentRecord } from '../sentRecords';
import type { Attribution } from './types';

export const attribution: Attribution = {
  start: (...details) => logSentRecord('attribution', 'start', ...details),
  stop: () => logSentRecord('attribution', 'stop'),
  trackEvent: (eventToken) => logSentRecord('attribution', 'event', eventToken),
  processLink: (link) => logSentRecord('attribution', 'link', link),
};
