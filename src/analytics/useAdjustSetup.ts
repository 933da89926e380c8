import { useEffect, useEffectEvent } from 'react';

import { attribution } from '@/platform/attribution';
import { configuration } from '@/platform/configuration';
import { describeFailure } from '@/utils/describeFailure';

import { useMixpanel } from './MixpanelProvider';

/** Starts attribution once, for the root layout. Visits are reported under the member's analytics id or not at all. */
export function useAdjustSetup() {
  const { mixpanel } = useMixpanel();

  const start = useEffectEvent(async () => {
    try {
      const distinctId = await mixpanel.getDistinctId?.();
      if (!distinctId) throw new Error('No analytics id');
      attribution.start(configuration.adjustAppToken, { mixpanel_uuid: distinctId });
    } catch (error) {
      console.warn('Attribution stays off', describeFailure(error));
    }
  });

  useEffect(() => {
    void start();
    return () => attribution.stop();
  }, []);
}
