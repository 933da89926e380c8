import { useEffect } from 'react';

import { configuration } from '@/platform/configuration';
import { attribution } from '@/platform/reports/attribution';
import { describeError } from '@/utils/describeError';

import { useMixpanel } from './MixpanelProvider';

/** Starts attribution once, from the root layout. Without an analytics id, it stays off. */
export function useAdjustSetup() {
  const { getDistinctId } = useMixpanel().mixpanel;

  useEffect(() => {
    getDistinctId?.()
      .then((distinctId) => attribution.start(configuration.adjustAppToken, { mixpanel_uuid: distinctId }))
      .catch((error) => console.warn('Attribution stays off', describeError(error)));
  }, [getDistinctId]);

  useEffect(() => () => attribution.stop(), []);
}
