import { logSentRecord } from '../sentRecords';
import type { CreateAnalyticsClient } from './types';

export const createAnalyticsClient: CreateAnalyticsClient = () => {
  let currentId = 'browser';
  return {
    identify(distinctId) {
      currentId = distinctId;
      logSentRecord('analytics', 'identify', distinctId);
    },
    setPeopleProperty: (property, value) => logSentRecord('analytics', 'people', property, value),
    track: (event, properties) => logSentRecord('analytics', 'track', event, properties),
    getDistinctId: async () => currentId,
  };
};
