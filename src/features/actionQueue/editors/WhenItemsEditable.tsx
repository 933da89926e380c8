import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';

import { ErrorScreen } from '@/navigation/ErrorScreen';
import {
  selectConsumeBottleQueueItemsByIds,
  selectLockedQueueItemIds,
  selectMayBeConsumed,
} from '@/store/actionQueue/actionQueueSlice';
import { mayBeCreated } from '@/store/collection/newBottles';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { messages as formMessages } from '@/widgets/bottles/form/messages';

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
    const bottleIds = selectConsumeBottleQueueItemsByIds(state, ids).flatMap(({ iBottles }) => iBottles);
    const isUnclear = ids.some(mayBeCreated) || selectMayBeConsumed(state, bottleIds);
    return isUnclear ? formMessages.mayBeSaved : undefined;
  });
  return obstacle ? <ErrorScreen message={formatMessage(obstacle)} /> : children;
}
