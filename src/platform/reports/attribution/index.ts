import { Adjust, AdjustConfig, AdjustDeeplink, AdjustEvent } from 'react-native-adjust';

import type { Attribution } from './types';

export const attribution: Attribution = {
  start(appToken, partnerParameters) {
    const config = new AdjustConfig(appToken, AdjustConfig.EnvironmentProduction);
    // Before the start, which reports the first session.
    for (const [name, value] of Object.entries(partnerParameters)) Adjust.addGlobalPartnerParameter(name, value);
    Adjust.initSdk(config);
  },
  stop: () => Adjust.componentWillUnmount(),
  trackEvent: (eventToken) => Adjust.trackEvent(new AdjustEvent(eventToken)),
  processLink: (link) => Adjust.processDeeplink(new AdjustDeeplink(link)),
};
