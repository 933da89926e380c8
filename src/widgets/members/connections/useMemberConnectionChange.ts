import { useState } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { CATEGORIES, ENTITY } from '@/constants/analytics';
import { fetchUserProfileThunk } from '@/store/members/connectionThunks';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';

export type ConnectionOptions = {
  /** Read and added to the event once a change has succeeded. */
  analyticsMeta?: () => AnalyticsMeta;
};

type ConnectionChange = {
  /** The other member. */
  userId: number;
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
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(false);

  /** Never rejects; resolves to whether the change succeeded. */
  const change = async ({ userId, name, run, succeeded, failed, event }: ConnectionChange): Promise<boolean> => {
    setIsLoading(true);
    try {
      await run();
    } catch {
      sendSaveError(failed, { name });
      return false;
    } finally {
      setIsLoading(false);
    }
    // The profile's content depends on the connection, which the other member may have changed, too.
    void dispatch(fetchUserProfileThunk(userId));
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
