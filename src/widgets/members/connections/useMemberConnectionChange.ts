import { useState } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { CATEGORIES, ENTITY } from '@/constants/analytics';
import { useSnackbar } from '@/store/messages/useSnackbar';

export type ConnectionOptions = {
  /** Read and added to the event once a change has succeeded. */
  analyticsMeta?: () => AnalyticsMeta;
};

type ConnectionChange = {
  /** Of the other member. */
  name: string;
  run: () => Promise<unknown>;
  succeeded: MessageDescriptor;
  failed: MessageDescriptor;
  event?: { name: string; action: string };
};

/** Changes the connection to another member, and shows whether it succeeded. */
export function useMemberConnectionChange({ analyticsMeta }: ConnectionOptions = {}) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const { sendSaveError, sendOutcome } = useSnackbar();
  const [isLoading, setIsLoading] = useState(false);

  /** Never rejects; resolves to whether the change succeeded. */
  const change = async ({ name, run, succeeded, failed, event }: ConnectionChange): Promise<boolean> => {
    setIsLoading(true);
    try {
      await run();
    } catch {
      sendSaveError(failed, { name });
      return false;
    } finally {
      setIsLoading(false);
    }
    if (event) {
      track(event.name, {
        category: CATEGORIES.SOCIAL,
        entity: ENTITY.USER,
        action: event.action,
        ...analyticsMeta?.(),
      });
    }
    sendOutcome({ type: 'info', position: 'top', message: formatMessage(succeeded, { name }) });
    return true;
  };

  return { change, isLoading };
}
