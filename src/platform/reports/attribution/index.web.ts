import { keepSentRecord } from '../sentRecords';
import type { Attribution } from './types';

export const attribution: Attribution = {
  start: (...details) => keepSentRecord('attribution', 'start', ...details),
  stop: () => keepSentRecord('attribution', 'stop'),
  trackEvent: (eventToken) => keepSentRecord('attribution', 'event', eventToken),
  processLink: (link) => keepSentRecord('attribution', 'link', link),
};
