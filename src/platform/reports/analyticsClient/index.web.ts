import { keepSentRecord } from '../sentRecords';
import type { CreateAnalyticsClient } from './types';

export const createAnalyticsClient: CreateAnalyticsClient = () => {
  let currentId = 'browser';
  return {
    identify(distinctId) {
      currentId = distinctId;
      keepSentRecord('analytics', 'identify', distinctId);
    },
    setPeopleProperty: (property, value) => keepSentRecord('analytics', 'people', property, value),
    track: (event, properties) => keepSentRecord('analytics', 'track', event, properties),
    getDistinctId: async () => currentId,
  };
};
