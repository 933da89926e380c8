import { Mixpanel } from 'mixpanel-react-native';

import { describeError } from '@/utils/describeError';

import type { CreateAnalyticsClient } from './types';

export const createAnalyticsClient: CreateAnalyticsClient = (projectToken) => {
  const withAutomaticEvents = true;
  const mixpanel = new Mixpanel(projectToken, withAutomaticEvents);
  const started = mixpanel.init();

  // Until it has loaded the stored identity, the library fails to identify and sends events without a member.
  const afterStart = (call: () => unknown) =>
    void started.then(call).catch((error: unknown) => console.error('Analytics failed', describeError(error)));

  return {
    identify: (distinctId) => afterStart(() => mixpanel.identify(distinctId)),
    setPeopleProperty: (property, value) => afterStart(() => mixpanel.getPeople().set(property, value)),
    track: (event, properties) => afterStart(() => mixpanel.track(event, properties)),
    getDistinctId: () => started.then(() => mixpanel.getDistinctId()),
  };
};
