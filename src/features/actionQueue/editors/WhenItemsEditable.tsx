import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';

import { mayBeSaved } from '@/api/client/trackOutcome';
import { ErrorScreen } from '@/navigation/ErrorScreen';
import { selectLockedQueueItemIds } from '@/store/actionQueue/actionQueueSlice';
import { snackbarMessages } from '@/store/messages/useSnackbar';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ underWay: { defaultMessage: 'These bottles are being saved.', id: '+uTMfDfU' } });

type WhenItemsEditableProps = {
  queueItemIds: string;
  /** The editor. Mounted once the items can be edited, so that it starts with their current values. */
  children: ReactNode;
};

/** Shows the reason instead of the editor while the items can't be edited. */
export function WhenItemsEditable({ queueItemIds, children }: WhenItemsEditableProps) {
  const { formatMessage } = useIntl();
  const obstacle = useAppSelector((state) => {
    const ids = queueItemIds.split(',');
    const lockedIds = selectLockedQueueItemIds(state);
    if (ids.some((id) => lockedIds.includes(id))) return messages.underWay;
    return ids.some(mayBeSaved) ? snackbarMessages.mayBeSaved : undefined;
  });
  return obstacle ? <ErrorScreen message={formatMessage(obstacle)} /> : children;
}
