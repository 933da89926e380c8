import { keepSentRecord } from '../sentRecords';
import type { CreateAnalyticsClient } from './types';

export const createAnalyticsClient: CreateAnalyticsClient = () => {
  let distinctId = 'browser';
  return {
    init: async () => {},
    identify: async (id) => {
      distinctId = id;
      keepSentRecord('analytics', 'identify', id);
    },
    getPeople: () => ({ set: (property, value) => keepSentRecord('analytics', 'people', property, value) }),
    track: (event, properties) => keepSentRecord('analytics', 'track', event, properties),
    getDistinctId: async () => distinctId,
  };
};
